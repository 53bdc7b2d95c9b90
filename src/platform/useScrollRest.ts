import { type NativeScrollEvent, type NativeSyntheticEvent, Platform } from 'react-native';

/** What the browser finds the list by. */
export type ScrolledList = { current: { getScrollableNode: () => unknown } | null };

type Handler = (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
type ScrollRestProps = { onScrollEndDrag?: Handler; onMomentumScrollEnd?: Handler };

/** Tells where a list comes to rest after a finger has moved it. Takes the list's reference, gives it more properties. */
export function useScrollRest(_list: ScrolledList, onRest: (offset: number) => void): ScrollRestProps {
  const report: Handler = ({ nativeEvent }) => onRest(nativeEvent.contentOffset.y);
  // Android reports the end of a drag before the fling that may follow it.
  return { onMomentumScrollEnd: report, ...(Platform.OS === 'ios' && { onScrollEndDrag: report }) };
}
