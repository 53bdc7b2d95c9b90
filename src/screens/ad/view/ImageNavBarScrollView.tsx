/*
 * Puts a scroll view inside ImageNavBarView and links the two: followScroll handles each scroll
 * event and also receives the caller's own onScroll. The props are split, with those for the bar
 * going to the frame and the rest to the scroll view.
 */
import type { Ref } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';
import Animated from 'react-native-reanimated';
import type { ScrollEvent } from '@/frames/ScrollEvent';
import { useFollowedScroll } from '@/frames/useFollowedScroll';
import { useTabBar } from '@/frames/useTabBar';
import { ImageNavBarView, type ImageNavBarViewProps } from './ImageNavBarView';

type ImageNavBarScrollViewProps = Pick<
  ImageNavBarViewProps,
  | 'image'
  | 'imageVersion'
  | 'title'
  | 'isTitleRepeated'
  | 'showNavbar'
  | 'backgroundColor'
  | 'rightComponent'
  | 'leftComponent'
> &
  Omit<ScrollViewProps, 'onScroll'> & { onScroll?: (event: ScrollEvent) => void; ref?: Ref<ScrollView> };

export function ImageNavBarScrollView({
  image,
  imageVersion,
  title,
  isTitleRepeated,
  showNavbar,
  backgroundColor,
  rightComponent,
  leftComponent,
  onScroll,
  contentContainerStyle,
  ref,
  ...props
}: ImageNavBarScrollViewProps) {
  const { tabBarHeight } = useTabBar();
  const followScroll = useFollowedScroll(onScroll);
  const frame = {
    image,
    imageVersion,
    title,
    isTitleRepeated,
    showNavbar,
    backgroundColor,
    rightComponent,
    leftComponent,
  };

  // The order of the props decides who wins: a caller can replace the throttle, but not the
  // followed onScroll. The caller's container style comes last, so its paddingBottom would replace
  // the one here, which is 70 for a tab bar of 50.
  return (
    <ImageNavBarView {...frame}>
      <Animated.ScrollView
        scrollEventThrottle={16}
        {...props}
        ref={ref as Ref<Animated.ScrollView>}
        onScroll={followScroll}
        contentContainerStyle={[{ paddingBottom: 20 + tabBarHeight }, contentContainerStyle]}
      />
    </ImageNavBarView>
  );
}
