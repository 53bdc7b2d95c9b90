/*
 * Keeps the tab bar's height, opacity and visibility in one context. Changes of opacity go through
 * `fade`, which records its target in `lastFade` before it animates. That target, not the opacity
 * of the moment, decides what may follow: scrolling and a return to the foreground leave a hidden
 * bar hidden. Visibility is switched on before a fade in, but off only after a fade out has ended.
 */
import { type ReactNode, useRef, useState } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { ToastBottom } from '@/ui/notices/ToastBottom';
import type { ScrollEvent } from './ScrollEvent';
import { trackScroll } from './trackScroll';
import { useReturnToForeground } from './useReturnToForeground';
import { TabBarContext } from './useTabBar';

const HEIGHT_BEFORE_LAYOUT = 50;
const FADE_DURATION = 200;

/** The state of the tab bar, shared by all screens. */
export function TabBarProvider({ children }: { children: ReactNode }) {
  const [tabBarHeight, setTabBarHeight] = useState(HEIGHT_BEFORE_LAYOUT);
  const [isTabBarVisible, setIsTabBarVisible] = useState(true);
  const tabBarOpacity = useSharedValue(1);
  // Compared by identity, too: hide, show and hide again give two records with the target 0, and a
  // late callback of the first must not pass for the second.
  const lastFade = useRef({ to: 1 });
  const track = useRef({ offset: 0, distance: 0 });

  const fade = (to: number) => {
    if (lastFade.current.to === to) return;
    const thisFade = { to };
    lastFade.current = thisFade;
    if (to > 0) setIsTabBarVisible(true);

    // Runs late: another fade may have brought the bar back by then.
    const end = () => {
      if (to === 0 && lastFade.current === thisFade) setIsTabBarVisible(false);
    };
    tabBarOpacity.set(
      withTiming(to, { duration: FADE_DURATION }, (isFinished) => {
        // The callback runs on the UI thread, while `end` uses a ref and React state, so it has to
        // be sent back. An interrupted fade skips it.
        if (isFinished) scheduleOnRN(end);
      }),
    );
  };

  const showTabBar = () => fade(1);
  const hideTabBar = () => fade(0);
  const dimTabBar = () => {
    // Dimming a hidden bar would bring it half back.
    if (lastFade.current.to === 1) fade(0.5);
  };

  const scrollTabBar = (event: ScrollEvent) => {
    if (lastFade.current.to === 0) return;
    const { showsTabBar, ...next } = trackScroll(track.current, event);
    track.current = next;
    if (showsTabBar) showTabBar();
  };

  const resetScrollDistance = () => {
    track.current.distance = 0;
  };

  // Shows the bar again, unless the page has hidden it.
  useReturnToForeground(() => {
    // A bar dimmed to 0.5 returns to 1; for one already at 1, `fade` returns early.
    if (lastFade.current.to > 0) showTabBar();
  });

  const value = {
    tabBarHeight,
    tabBarOpacity,
    isTabBarVisible,
    setTabBarHeight,
    scrollTabBar,
    showTabBar,
    dimTabBar,
    hideTabBar,
    resetScrollDistance,
  };
  return (
    <TabBarContext value={value}>
      <ToastBottom value={tabBarHeight + 16}>{children}</ToastBottom>
    </TabBarContext>
  );
}
