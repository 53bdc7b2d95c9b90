import type { Ref } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';
import Animated from 'react-native-reanimated';
import type { ScrollEvent } from './ScrollEvent';
import { useFollowedScroll } from './useFollowedScroll';

type FollowedScrollViewProps = ScrollViewProps & { ref?: Ref<ScrollView> };

/** The `renderScrollComponent` of a FlashList whose scrolling moves header and tab bar, on the UI thread. */
export function FollowedScrollView({ onScroll, ref, ...props }: FollowedScrollViewProps) {
  const followScroll = useFollowedScroll(onScroll as ((event: ScrollEvent) => void) | undefined);
  return <Animated.ScrollView {...props} ref={ref as Ref<Animated.ScrollView>} onScroll={followScroll} />;
}
