import { useAnimatedScrollHandler } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { ScrollEvent } from './ScrollEvent';
import { useNavBar } from './useNavBar';
import { useTabBar } from './useTabBar';

/**
 * The `onScroll` of a Reanimated scroll view or list: moves header and tab bar. The header follows on the UI thread,
 * so it keeps up with the finger while the JS thread is busy.
 */
export function useFollowedScroll(onScroll?: (event: ScrollEvent) => void) {
  const { moveHeader, watchScrollEnd } = useNavBar();
  const { scrollTabBar } = useTabBar();

  const report = (event: ScrollEvent) => {
    onScroll?.(event);
    watchScrollEnd();
    scrollTabBar(event);
  };

  return useAnimatedScrollHandler(({ contentOffset, layoutMeasurement, contentSize }) => {
    // Copied before the header moves: after that, a browser would need a new layout to compute these values.
    const nativeEvent = {
      contentOffset: { ...contentOffset },
      layoutMeasurement: { ...layoutMeasurement },
      contentSize: { ...contentSize },
    };
    moveHeader(nativeEvent.contentOffset.y);
    scheduleOnRN(report, { nativeEvent });
  });
}
