/*
 * Holds the position of one screen's header in shared values and hands them out through a context.
 * A scroll event enters at `scrollNavbar`, which moves the values on the UI thread and notes the
 * time on the JS thread. Once the events pause, the timer sends `snapBack` to the UI thread to
 * slide a partly hidden header open. `isSnapping` keeps scrolling and that animation from both
 * writing `scrollY`.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnUI } from 'react-native-worklets';
import type { ScrollEvent } from './ScrollEvent';
import { INITIAL_LARGE_HEADER_HEIGHT, NavBarContext } from './useNavBar';

const SCROLL_PAUSE = 500;
const NEXT_LOOK = 200;
const SNAP_DURATION = 300;
const SMALLEST_SNAP = 5;

type NavBarProviderProps = {
  children: ReactNode;
  title?: string;
  rightComponent?: ReactNode;
  showBack?: boolean;
};

/** One screen's header: how far it has slid with the content, and how tall it is. */
export function NavBarProvider({ children, title, rightComponent, showBack }: NavBarProviderProps) {
  const [largeHeaderHeight, setLargeHeaderHeight] = useState(INITIAL_LARGE_HEADER_HEIGHT);
  const scrollY = useSharedValue(0);
  const scrollYShared = useSharedValue(0);
  const rawScrollY = useSharedValue(0);
  const isSnapping = useSharedValue(false);
  const lastScrollTime = useRef(0);
  const pendingLook = useRef<ReturnType<typeof setTimeout>>(undefined);
  // The timer may outlive several renders; through this ref it reads the latest height instead of
  // the one in its closure.
  const headerHeight = useRef(largeHeaderHeight);

  useEffect(() => {
    headerHeight.current = largeHeaderHeight;
  }, [largeHeaderHeight]);

  useEffect(() => () => clearTimeout(pendingLook.current), []);

  const moveHeader = (offset: number, skipShared = false) => {
    'worklet';
    rawScrollY.set(offset);
    // Setting `scrollY` would cancel a running snap. `rawScrollY` keeps following the content
    // meanwhile.
    if (!isSnapping.get()) scrollY.set(offset);
    if (!skipShared) scrollYShared.set(offset);
  };

  /** Opens a half-hidden header again; the content stays where it is. */
  const snapBack = (height: number) => {
    'worklet';
    const offset = scrollY.get();
    // For a height of 100, an offset of 60 snaps to 0. An offset of 3 counts as open, and 140 as
    // scrolled past the header, so both stay.
    if (isSnapping.get() || offset <= SMALLEST_SNAP || offset > height) return;
    isSnapping.set(true);
    scrollY.set(
      withTiming(0, { duration: SNAP_DURATION }, () => {
        isSnapping.set(false);
      }),
    );
  };

  // One timer that renews itself, instead of a new one for each scroll event.
  const watchScrollEnd = () => {
    lastScrollTime.current = performance.now();
    const look = () => {
      const hasStopped = performance.now() - lastScrollTime.current >= SCROLL_PAUSE;
      // If the last event came 100 ms after the timer was set, the look at 500 ms finds a pause of
      // only 400. The next, at 700 ms, finds 600 and ends the watch.
      pendingLook.current = hasStopped ? undefined : setTimeout(look, NEXT_LOOK);
      if (hasStopped) scheduleOnUI(snapBack, headerHeight.current);
    };
    if (pendingLook.current === undefined) pendingLook.current = setTimeout(look, SCROLL_PAUSE);
  };

  const scrollNavbar = ({ nativeEvent }: ScrollEvent, skipShared?: boolean) => {
    const offset = nativeEvent?.contentOffset?.y;
    if (typeof offset !== 'number') return;
    scheduleOnUI(moveHeader, offset, skipShared);
    watchScrollEnd();
  };

  const value = {
    scrollY,
    scrollYShared,
    rawScrollY,
    scrollNavbar,
    moveHeader,
    watchScrollEnd,
    title,
    largeHeaderHeight,
    setLargeHeaderHeight,
    rightComponent,
    showBack,
  };
  return <NavBarContext value={value}>{children}</NavBarContext>;
}
