import { NavigationContext } from '@react-navigation/native';
import { type Ref, use, useEffect, useEffectEvent, useRef } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';
import Animated from 'react-native-reanimated';
import { scheduleOnUI } from 'react-native-worklets';
import { keyboardOnDrag } from '@/platform/keyboardOnDrag';
import type { ScrollEvent } from './ScrollEvent';
import { useFollowedScroll } from './useFollowedScroll';
import { useNavBar } from './useNavBar';

type FollowedScrollViewProps = ScrollViewProps & { ref?: Ref<ScrollView> };

/** The `renderScrollComponent` of a FlashList whose scrolling moves header and tab bar, on the UI thread. */
export function FollowedScrollView({ onScroll, keyboardDismissMode, ref, ...props }: FollowedScrollViewProps) {
  const navigation = use(NavigationContext);
  const { moveHeader, rawScrollY } = useNavBar();
  const ownOffset = useRef(0);

  const followScroll = useFollowedScroll((event) => {
    ownOffset.current = event.nativeEvent?.contentOffset?.y ?? 0;
    (onScroll as ((event: ScrollEvent) => void) | undefined)?.(event);
  });

  /** Lists in tabs share one header. When this one comes to the front, the header moves to this list's offset. */
  const takeHeader = useEffectEvent(() => {
    if (rawScrollY.get() !== ownOffset.current) scheduleOnUI(moveHeader, ownOffset.current);
  });
  useEffect(() => {
    if (navigation?.isFocused()) takeHeader();
    return navigation?.addListener('focus', () => takeHeader());
  }, [navigation]);

  return (
    <Animated.ScrollView
      {...props}
      {...keyboardOnDrag(keyboardDismissMode)}
      ref={ref as Ref<Animated.ScrollView>}
      onScroll={followScroll}
    />
  );
}
