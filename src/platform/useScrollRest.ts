import { type NativeScrollEvent, type NativeSyntheticEvent, Platform } from 'react-native';

/** The list's reference; only browsers need it. */
export type ScrolledList = { current: { getScrollableNode: () => unknown } | null };

type Handler = (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
type ScrollRestProps = { onScrollEndDrag?: Handler; onMomentumScrollEnd?: Handler };

/** Calls `onRest` with the offset at which a list stops after a drag. Returns properties for the list. */
export function useScrollRest(_list: ScrolledList, onRest: (offset: number) => void): ScrollRestProps {
  const report: Handler = ({ nativeEvent }) => onRest(nativeEvent.contentOffset.y);
  // Android reports the end of a drag before the fling that may follow it.
  return { onMomentumScrollEnd: report, ...(Platform.OS === 'ios' && { onScrollEndDrag: report }) };
}
