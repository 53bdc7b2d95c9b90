/*
 * Lays out the form for a phone number: logos, the field passed in as children, a link to imID's
 * site, and a button with the imID wordmark set between two translated pieces. `isVerification`
 * picks the wording and the look of the link. The form keeps no input itself and leaves checking
 * and sending to its caller.
 */
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet } from 'react-native';
import { KKeyboardAvoidingView } from '@/frames/KKeyboardAvoidingView';
import { openLink } from '@/platform/openAddress';
import { ImIDSmallIcon } from '@/screens/business/verification/ImIDSmallIcon';
import { settings } from '@/settings';
import { KButton } from '@/ui/buttons/KButton';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { PartnerLogos } from './PartnerLogos';

type ImIDFormProps = {
  isVerification: boolean;
  isDisabled: boolean;
  onSubmit: () => void;
  /** The field for the number. */
  children: ReactNode;
};

/** Asks for the phone number that the person uses with imID. */
export function ImIDForm({ isVerification, isDisabled, onSubmit, children }: ImIDFormProps) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  // The accessibility label joins the pieces directly, so the translations have to bring their own
  // spaces: 'Log in with ' and '' give 'Log in with imID'. On screen `before` is trimmed, as a
  // margin sets the gap, and an empty `after` isn't drawn.
  const [before, after] = isVerification
    ? [t('verification_with'), t('verification_with_prefix')]
    : [t('login_with'), t('login_with_prefix')];
  // Its colour also goes to the wordmark, so that all parts of the label change together.
  const titleStyle = isDisabled ? styles.disabledTitle : styles.title;

  // With `handled`, a tap on the link works while the keyboard is open; by default that tap would
  // only close the keyboard. The button stands outside the scroll view and so doesn't scroll away.
  return (
    <KKeyboardAvoidingView>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <PartnerLogos />
        {children}
        <KText
          type="p-sm"
          accessibilityRole="link"
          onPress={() => openLink(`${settings.imIDOrigin}/am/home`)}
          style={isVerification ? styles.consent : styles.link}
        >
          {t(isVerification ? 'imID_privacy_policy' : 'imID_learnMore')}
        </KText>
      </ScrollView>
      <KButton
        type="primary"
        size="big"
        accessibilityLabel={`${before}imID${after}`}
        isDisabled={isDisabled}
        onPress={onSubmit}
        style={[styles.button, !isDisabled && styles.enabled]}
      >
        <KText type="p-lg" numberOfLines={1} style={titleStyle}>
          {before.trim()}
        </KText>
        <ImIDSmallIcon textColor={titleStyle.color} style={styles.name} />
        {!!after && (
          <KText type="p-lg" numberOfLines={1} style={titleStyle}>
            {after}
          </KText>
        )}
      </KButton>
    </KKeyboardAvoidingView>
  );
}

/**
 * The enabled background is the same in both themes, which is why `title` can be plain white.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    content: { gap: 24, paddingBottom: 20 },
    consent: { fontSize: 10, lineHeight: 14, color: colors.text200 },
    // Padding that reaches into the gaps, so that the link is easier to tap.
    link: {
      alignSelf: 'flex-start',
      paddingVertical: 12,
      marginVertical: -12,
      color: colors.text100,
      textDecorationLine: 'underline',
    },
    button: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12 },
    enabled: { backgroundColor: '#072F31' },
    name: { marginLeft: 6, flexShrink: 0 },
    title: { color: '#fff' },
    disabledTitle: { color: colors.textDisabled },
  });
