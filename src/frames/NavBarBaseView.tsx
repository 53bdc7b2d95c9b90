import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import type { ColorValue, StyleProp, ViewStyle } from 'react-native';
import { scheduleOnUI } from 'react-native-worklets';
import type { KTextType } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { BackButton } from './header/BackButton';
import { NavBarLargeHeader } from './NavBarLargeHeader';
import { NavBarView, type NavBarViewProps } from './NavBarView';
import { useBackButton } from './useBackButton';
import { useNavBar } from './useNavBar';
import { useNestedNavigation } from './useNestedNavigation';

export type NavBarBaseViewProps = NavBarViewProps & {
  /** Shows the back button even on the first screen of a stack. */
  showBack?: boolean;
  backgroundColor?: ColorValue;
  /** The background of the bar and the large title; by default `backgroundColor`. */
  headerBackgroundColor?: ColorValue;
  showNavbarHeader?: boolean;
  largeHeaderChildren?: ReactNode;
  largeHeaderStyle?: StyleProp<ViewStyle>;
  /** The text type of the large title; the small one keeps its own. */
  navBarTitleType?: KTextType;
  titlePadding?: number;
};

/** The frame of nearly every screen: the bar with a way back, the large title, and content that scrolls by itself. */
export function NavBarBaseView({
  title,
  showBack: isBackWanted,
  leftComponent,
  backgroundColor,
  headerBackgroundColor,
  containerStyle,
  style,
  showNavbarHeader = true,
  largeHeaderChildren,
  largeHeaderStyle,
  navBarTitleType,
  titlePadding,
  isTitleRepeated = showNavbarHeader,
  children,
  ...props
}: NavBarBaseViewProps) {
  const { colors } = useAppTheme();
  const { showBack: isBackWantedByStack, moveHeader } = useNavBar();
  const { canThisStackGoBack, goBack } = useNestedNavigation();
  const [couldGoBack] = useState(canThisStackGoBack);
  const hasBack = couldGoBack || !!isBackWanted || !!isBackWantedByStack;

  useBackButton(() => {
    if (hasBack) goBack();
    return hasBack;
  });

  // A page that replaces another one in the same screen starts at its top.
  const start = useEffectEvent(() => scheduleOnUI(moveHeader, 0));
  useEffect(() => start(), []);

  const background = backgroundColor ?? colors.bgPrimary;
  const headerStyle = [{ backgroundColor: headerBackgroundColor ?? background }, containerStyle];

  return (
    <NavBarView
      {...props}
      title={title}
      isTitleRepeated={isTitleRepeated}
      leftComponent={leftComponent ?? (hasBack && <BackButton />)}
      containerStyle={headerStyle}
      style={[{ backgroundColor: background }, style]}
    >
      {showNavbarHeader && (
        <NavBarLargeHeader
          title={title}
          type={navBarTitleType}
          titlePadding={titlePadding}
          style={[headerStyle, largeHeaderStyle]}
        >
          {largeHeaderChildren}
        </NavBarLargeHeader>
      )}
      {children}
    </NavBarView>
  );
}
