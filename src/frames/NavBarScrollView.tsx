/*
 * Joins the frame and a scroll view that share one set of props: those listed in `FrameProps` go
 * to `NavBarBaseView`, the rest to the scroll view. The content is padded by the heights of the
 * large header and the tab bar, so that its ends can scroll clear of both. The caller's `onScroll`
 * is passed to `useFollowedScroll`, whose handler is the one attached.
 */
import type { Ref } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';
import Animated from 'react-native-reanimated';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { NavBarBaseView, type NavBarBaseViewProps } from './NavBarBaseView';
import type { ScrollEvent } from './ScrollEvent';
import { useFollowedScroll } from './useFollowedScroll';
import { useNavBar } from './useNavBar';
import { useTabBar } from './useTabBar';

type FrameProps = Pick<
  NavBarBaseViewProps,
  | 'title'
  | 'showBack'
  | 'showNavbar'
  | 'showNavbarHeader'
  | 'leftComponent'
  | 'rightComponent'
  | 'centerComponent'
  | 'titlePadding'
  | 'navBarTitleType'
  | 'largeHeaderStyle'
  | 'backgroundColor'
  | 'containerStyle'
>;

/**
 * The handler takes the smaller `ScrollEvent` record instead of React Native's full event.
 */
type NavBarScrollViewProps = FrameProps &
  Omit<ScrollViewProps, 'onScroll'> & { onScroll?: (event: ScrollEvent) => void; ref?: Ref<ScrollView> };

/** The usual screen: frame and scrolling content. */
export function NavBarScrollView({
  title,
  showBack,
  showNavbar,
  showNavbarHeader,
  leftComponent,
  rightComponent,
  centerComponent,
  titlePadding,
  navBarTitleType,
  largeHeaderStyle,
  backgroundColor,
  containerStyle,
  onScroll,
  contentContainerStyle,
  ref,
  ...props
}: NavBarScrollViewProps) {
  const { colors } = useAppTheme();
  const { largeHeaderHeight } = useNavBar();
  // A bar of 50 gives a bottom padding of 70. The caller's `contentContainerStyle` comes later in
  // the list, so a `paddingBottom` there replaces this sum.
  const { tabBarHeight } = useTabBar();
  const followScroll = useFollowedScroll(onScroll);
  // A new frame prop has to be added here and to the destructuring; otherwise it lands on the
  // scroll view.
  const frame = {
    title,
    showBack,
    showNavbar,
    showNavbarHeader,
    leftComponent,
    rightComponent,
    centerComponent,
    titlePadding,
    navBarTitleType,
    largeHeaderStyle,
  };

  return (
    <NavBarBaseView {...frame} backgroundColor={backgroundColor ?? colors.bgPrimary} containerStyle={containerStyle}>
      <Animated.ScrollView
        scrollEventThrottle={16}
        {...props}
        ref={ref as Ref<Animated.ScrollView>}
        onScroll={followScroll}
        contentContainerStyle={[
          { paddingTop: largeHeaderHeight, paddingBottom: 20 + tabBarHeight },
          contentContainerStyle,
        ]}
      />
    </NavBarBaseView>
  );
}
