/*
 * Puts a modal screen's content under a bar and ties the ways out to the nested navigation. The
 * back button appears only while the stack itself can go back, and the cross closes the stack from
 * whichever screen is showing. Hardware back picks between the two. Both ways of closing share
 * `close`, so `onClose` runs alike for each.
 */
import type { ColorValue } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CloseButton } from '@/ui/buttons/CloseButton';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { BackButton } from './header/BackButton';
import { NavBarView, type NavBarViewProps } from './NavBarView';
import { useBackButton } from './useBackButton';
import { useNestedNavigation } from './useNestedNavigation';

export type NavBarModalBaseViewProps = Omit<NavBarViewProps, 'leftComponent' | 'rightComponent' | 'containerStyle'> & {
  showBack?: boolean;
  showClose?: boolean;
  /** Runs after the whole stack has been closed, by the cross or by hardware back. */
  onClose?: () => void;
  headerBackgroundColor?: ColorValue;
};

/** The frame of the screens in a modal stack. The cross closes the whole stack. */
export function NavBarModalBaseView({
  showBack = true,
  showClose = true,
  onClose,
  headerBackgroundColor,
  style,
  ...props
}: NavBarModalBaseViewProps) {
  const { colors } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const { canThisStackGoBack, goBack, dismissStack, getParent, isFocused } = useNestedNavigation();

  const close = () => {
    // Once the screen has lost the focus, another press does nothing, so `onClose` does not run
    // for it.
    if (!isFocused()) return;
    dismissStack();
    onClose?.();
  };

  useBackButton(() => {
    // On the first screen of a stack whose parent can go back, only the second test is true, so
    // the stack closes. If neither is true, nothing closes and the result is false.
    const hasPlaceToGo = canThisStackGoBack() || !!getParent()?.canGoBack();
    if (canThisStackGoBack()) goBack();
    else if (hasPlaceToGo) close();
    return hasPlaceToGo;
  });

  return (
    <NavBarView
      {...props}
      leftComponent={showBack && canThisStackGoBack() && <BackButton />}
      rightComponent={showClose && <CloseButton onPress={close} />}
      containerStyle={{ backgroundColor: headerBackgroundColor ?? colors.bgPrimary }}
      style={[{ backgroundColor: colors.bgPrimary, paddingBottom: bottom }, style]}
    />
  );
}
