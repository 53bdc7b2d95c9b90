import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { Keyboard, type ScrollView, type ScrollViewProps, View } from 'react-native';
import type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';
import { KeyboardAwareScrollView } from '@/platform/keyboard';
import { NavBarBaseView, type NavBarBaseViewProps } from './NavBarBaseView';
import type { ScrollEvent } from './ScrollEvent';
import { useFollowedScroll } from './useFollowedScroll';
import { useNavBar } from './useNavBar';
import { useTabBar } from './useTabBar';

type FrameProps = Pick<
  NavBarBaseViewProps,
  | 'title'
  | 'backgroundColor'
  | 'headerBackgroundColor'
  | 'rightComponent'
  | 'titlePadding'
  | 'navBarTitleType'
  | 'largeHeaderStyle'
>;

type NavBarKeyboardAwareScrollViewProps = FrameProps &
  Omit<ScrollViewProps, 'onScroll'> & {
    leftHeaderComponent?: ReactNode;
    onScroll?: (event: ScrollEvent) => void;
    /** In pixels: the space between the focused field and the keyboard. */
    extraScrollHeight?: number;
    /** Scrolls back to the top once the keyboard has closed. */
    enableResetScrollToCoords?: boolean;
    /** Unless false, a drag closes the keyboard whatever `keyboardDismissMode` says. */
    closeKeyboardOnScroll?: boolean;
    /** False for screens with a button fixed at the bottom. */
    needExtraTabBarHeight?: boolean;
    ref?: Ref<ScrollView>;
  };

/** The frame of forms: the focused field stays above the keyboard. */
export function NavBarKeyboardAwareScrollView({
  title,
  backgroundColor,
  headerBackgroundColor,
  leftHeaderComponent,
  rightComponent,
  titlePadding,
  navBarTitleType,
  largeHeaderStyle,
  onScroll,
  contentContainerStyle,
  extraScrollHeight = 150,
  enableResetScrollToCoords,
  closeKeyboardOnScroll = true,
  keyboardDismissMode,
  needExtraTabBarHeight = true,
  children,
  ref,
  ...props
}: NavBarKeyboardAwareScrollViewProps) {
  const { largeHeaderHeight } = useNavBar();
  const { tabBarHeight } = useTabBar();
  const followScroll = useFollowedScroll(onScroll);
  const scrollView = useRef<KeyboardAwareScrollViewRef>(null);
  useImperativeHandle(ref, () => scrollView.current as ScrollView, []);

  useEffect(() => {
    if (!enableResetScrollToCoords) return;
    const listener = Keyboard.addListener('keyboardDidHide', () => scrollView.current?.scrollTo({ y: 0 }));
    return () => listener.remove();
  }, [enableResetScrollToCoords]);

  return (
    <NavBarBaseView
      title={title}
      backgroundColor={backgroundColor}
      headerBackgroundColor={headerBackgroundColor}
      leftComponent={leftHeaderComponent}
      rightComponent={rightComponent}
      titlePadding={titlePadding}
      navBarTitleType={navBarTitleType}
      largeHeaderStyle={largeHeaderStyle}
    >
      <KeyboardAwareScrollView
        scrollEventThrottle={16}
        {...props}
        ref={scrollView}
        // Typed as a plain handler, but it goes to a Reanimated scroll view.
        onScroll={followScroll as ScrollViewProps['onScroll']}
        bottomOffset={extraScrollHeight}
        keyboardDismissMode={closeKeyboardOnScroll ? 'on-drag' : keyboardDismissMode}
        contentContainerStyle={[{ paddingTop: largeHeaderHeight }, contentContainerStyle]}
      >
        {children}
        {needExtraTabBarHeight && <View style={{ height: tabBarHeight + 20 }} />}
      </KeyboardAwareScrollView>
    </NavBarBaseView>
  );
}
