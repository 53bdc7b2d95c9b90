import { createContext, useContext } from 'react';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { makeMutable, type SharedValue } from 'react-native-reanimated';
import type { ScrollEvent } from './ScrollEvent';

type TabBarState = {
  /** The height that scrolling content leaves free at its bottom, also while the bar is hidden. */
  tabBarHeight: number;
  tabBarOpacity: SharedValue<number>;
  isTabBarVisible: boolean;
  setTabBarHeight: (height: number) => void;
  scrollTabBar: (event: ScrollEvent) => void;
  showTabBar: () => void;
  dimTabBar: () => void;
  hideTabBar: () => void;
  resetScrollDistance: () => void;
};

const doNothing = () => {};

/** Outside the main stack there is no bar, only the edge of the screen. */
export const TabBarContext = createContext<TabBarState>({
  tabBarHeight: initialWindowMetrics?.insets.bottom ?? 0,
  tabBarOpacity: makeMutable(1),
  isTabBarVisible: true,
  setTabBarHeight: doNothing,
  scrollTabBar: doNothing,
  showTabBar: doNothing,
  dimTabBar: doNothing,
  hideTabBar: doNothing,
  resetScrollDistance: doNothing,
});

export const useTabBar = () => useContext(TabBarContext);
