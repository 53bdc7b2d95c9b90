import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BackButton } from '@/frames/header/BackButton';
import { NavBarBaseView } from '@/frames/NavBarBaseView';
import { useAppTheme } from '@/ui/theme/useAppTheme';

type UserInfoNavBarProps = {
  /** In a very low window, the banner is moved out of sight, and the bar lies over the card. */
  isOnCard: boolean;
  rightComponent: ReactNode;
  children: ReactNode;
};

/** The frame of a business's page: its bar has only white icons, over the banner. */
export function UserInfoNavBar({ isOnCard, rightComponent, children }: UserInfoNavBarProps) {
  const { colors } = useAppTheme();

  return (
    <NavBarBaseView
      showNavbarHeader={false}
      headerBackgroundColor={isOnCard ? 'rgba(0,0,0,0.5)' : 'transparent'}
      containerStyle={styles.bar}
      leftComponent={<BackButton stroke={colors.controlWhite} />}
      centerComponent={<View />}
      rightComponent={rightComponent}
    >
      {children}
    </NavBarBaseView>
  );
}

const styles = StyleSheet.create({ bar: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 2 } });
