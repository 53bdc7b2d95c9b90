import { createContext, type ReactNode, useContext } from 'react';
import type { SharedValue } from 'react-native-reanimated';
import type { ScrollEvent } from './ScrollEvent';

type NavBarState = {
  /** The header's offset: the content's, except while the header springs back open. */
  scrollY: SharedValue<number>;
  /** The content's offset. */
  scrollYShared: SharedValue<number>;
  /** The content's offset, also on screens that move `scrollYShared` themselves. */
  rawScrollY: SharedValue<number>;
  /** For each scroll event. `skipShared` for a screen that has already written `scrollYShared` on the UI thread. */
  scrollNavbar: (event: ScrollEvent, skipShared?: boolean) => void;
  /** A worklet: moves the three offsets on the UI thread. `watchScrollEnd` then has to be called on this one. */
  moveHeader: (offset: number, skipShared?: boolean) => void;
  watchScrollEnd: () => void;
  title?: string;
  /** What scrolling content keeps free at its start. */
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
