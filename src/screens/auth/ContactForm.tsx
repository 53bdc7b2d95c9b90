/*
 * Lays out the page for typing a phone number: a fixed heading, the caller's description and
 * field, and a button below the scroll view that stays put while the rest scrolls. It keeps no
 * state, so the caller checks the input in `onSubmit`.
 */
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet } from 'react-native';
import { KKeyboardAvoidingView } from '@/frames/KKeyboardAvoidingView';
import { NavBarModalBaseView } from '@/frames/NavBarModalBaseView';
import { KButton } from '@/ui/KButton';
import { KText } from '@/ui/KText';
import { useAppTheme } from '@/ui/useAppTheme';

type ContactFormProps = {
  description: string;
  buttonTitle: string;
  onSubmit: () => void;
  /** The field. */
  children: ReactNode;
};

/** The page on which a number is typed that belongs to the account from then on. */
export function ContactForm({ description, buttonTitle, onSubmit, children }: ContactFormProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();

  // Header and page get the same background, so they look like one surface. With `handled`, a tap
  // on a control inside the scroll view works at once while the keyboard is open, instead of just
  // closing it.
  return (
    <NavBarModalBaseView
      showBack={false}
      headerBackgroundColor={colors.bgSecondary}
      style={{ backgroundColor: colors.bgSecondary }}
    >
      <KKeyboardAvoidingView>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          <KText type="h-2xl" accessibilityRole="header" style={{ color: colors.text100 }}>
            {t('phone_number')}
          </KText>
          <KText type="p-md" style={[styles.description, { color: colors.text100 }]}>
            {description}
          </KText>
          {children}
        </ScrollView>
        <KButton type="primary" size="big" title={buttonTitle} onPress={onSubmit} />
      </KKeyboardAvoidingView>
    </NavBarModalBaseView>
  );
}

const styles = StyleSheet.create({ content: { gap: 8, paddingBottom: 20 }, description: { marginBottom: 16 } });
