import { LayoutAnimation, Platform } from 'react-native';

let isPending = false;

/** Fades the next layout change on iOS, on Android only when forced. A burst of calls gives one animation. */
export function layoutAnimate(force = false, duration = 200) {
  const isWanted = Platform.OS === 'ios' || (Platform.OS === 'android' && force);
  if (!isWanted || isPending) return;
  isPending = true;
  const change = { type: LayoutAnimation.Types.easeInEaseOut, property: LayoutAnimation.Properties.opacity };
  const done = () => {
    isPending = false;
  };
  requestIdleCallback(() =>
    requestAnimationFrame(() =>
      requestAnimationFrame(() =>
        LayoutAnimation.configureNext({ duration, create: change, update: change, delete: change }, done, done),
      ),
    ),
  );
}
