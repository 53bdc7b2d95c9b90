import { createContext, type ReactNode, useContext } from 'react';
import type { SharedValue } from 'react-native-reanimated';
import type { ScrollEvent } from './ScrollEvent';

type NavBarState = {
  /** How far the header has moved up: as far as the content has scrolled, unless it has opened again by itself. */
  scrollY: SharedValue<number>;
  /** How far the content has scrolled, unless a screen sets it itself: see `skipShared`. */
  scrollYShared: SharedValue<number>;
  /** How far the content has scrolled, on every screen. */
  rawScrollY: SharedValue<number>;
  /** For each scroll event. `skipShared` for a screen that has already written `scrollYShared` on the UI thread. */
  scrollNavbar: (event: ScrollEvent, skipShared?: boolean) => void;
  /** A worklet that sets the three offsets on the UI thread. Call `watchScrollEnd` on the JS thread after it. */
  moveHeader: (offset: number, skipShared?: boolean) => void;
  watchScrollEnd: () => void;
  title?: string;
  /** The height that scrolling content leaves free at its top. */
  largeHeaderHeight: number;
  setLargeHeaderHeight: (height: number) => void;
  rightComponent?: ReactNode;
  /** Screens have a way back even when their own stack has none. */
  showBack?: boolean;
};

/** Until a large header has reported its own. */
export const INITIAL_LARGE_HEADER_HEIGHT = 20;

export const NavBarContext = createContext<NavBarState | null>(null);

export function useNavBar() {
  const navBar = useContext(NavBarContext);
  if (!navBar) throw new Error('useNavBar must be used within a NavBarProvider');
  return navBar;
}
