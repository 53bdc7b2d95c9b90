/*
 * Gives the provider screens a common frame: a scroll view that adapts to the keyboard, and titled
 * sections with a centred logo above their content. Taps on buttons work while the keyboard is
 * open, so paying takes one tap after typing an amount.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavBarKeyboardAwareScrollView } from '@/frames/NavBarKeyboardAwareScrollView';
import { SectionBlock } from '@/ui/rows/SectionBlock';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/** The screen of one payment provider, with a `ProviderSection` for each way to pay there. */
export const ProviderScreen = ({ children }: { children: ReactNode }) => (
  <NavBarKeyboardAwareScrollView keyboardShouldPersistTaps="handled" backgroundColor={useAppTheme().colors.bgSecondary}>
    {children}
  </NavBarKeyboardAwareScrollView>
);

export const ProviderSection = ({ title, logo, children }: { title: string; logo: ReactNode; children: ReactNode }) => (
  <SectionBlock title={title}>
    <View style={styles.content}>
      <View style={styles.logo}>{logo}</View>
      {children}
    </View>
  </SectionBlock>
);

const styles = StyleSheet.create({ content: { gap: 16, paddingVertical: 16 }, logo: { alignItems: 'center' } });
