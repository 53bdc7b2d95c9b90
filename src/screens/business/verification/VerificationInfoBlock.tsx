/*
 * Turns the status of a person's verification into a badge, a note, a button or a mix of these.
 * `Badge` and `Note` are small helpers that keep the states alike. Both states with a button call
 * the same `onActivate`, so the caller has to tell them apart by the status it passed in.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ImIDVerificationStatus } from '@/common/enums';
import type { TextKey } from '@/i18n/en';
import { VerifiedIcon } from '@/screens/ad/people/VerifiedIcon';
import { Chip } from '@/ui/buttons/Chip';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { VerificationButton } from './VerificationButton';

type VerificationInfoBlockProps = { buttonType?: ImIDVerificationStatus; onActivate: () => void };

export function VerificationInfoBlock({ buttonType, onActivate }: VerificationInfoBlockProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();

  switch (buttonType) {
    // The person could have the badge but hasn't turned it on: the grey badge shows what they
    // would get, and the note explains it.
    case ImIDVerificationStatus.ACTIVATE:
      return (
        <View style={styles.state}>
          <Badge />
          <Note text="receive_badge_info" />
          <VerificationButton title={t('activate')} onPress={onActivate} style={styles.button} />
        </View>
      );
    // The one state with the coloured badge; nothing is left to do, so there is no button.
    case ImIDVerificationStatus.VERIFIED:
      return (
        <View style={styles.state}>
          <Badge isActive />
        </View>
      );
    // No badge here, since the person isn't verified yet. The note stands below the button and
    // tells them that their profile name will change.
    case ImIDVerificationStatus.VERIFY:
      return (
        <View style={styles.state}>
          <VerificationButton
            title={t('verify_now')}
            onPress={onActivate}
            color={colors.lightGreen}
            style={styles.button}
          />
          <Note text="your_profile_name_will_be_updated_to_match_your_imID" />
        </View>
      );
    // Only information: a grey badge and a note, with nothing to press.
    case ImIDVerificationStatus.INFO:
      return (
        <View style={styles.state}>
          <Badge />
          <Note text="you_already_registered_via_imID" />
        </View>
      );
    // Also covers a row without a `buttonType`; the heading around this block is then left without
    // a state.
    default:
      return null;
  }
}

/** The "verified" badge; grey until other people can see it. */
function Badge({ isActive }: { isActive?: boolean }) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();

  // Background, text and icon change together with `isActive`. The word stays "verified" in both
  // cases, so the colours alone tell the two apart.
  return (
    <Chip
      style={styles.badge}
      config={{
        backgroundColor: isActive ? colors.bgSuccess : colors.bgSecondary,
        textColor: isActive ? colors.text100 : colors.text300,
        text: t('verified'),
        icon: <VerifiedIcon iconColor={isActive ? colors.accentMalachite : colors.border} />,
      }}
    />
  );
}

/**
 * Takes a translation key instead of a text, so the compiler refuses keys that don't exist.
 */
function Note({ text }: { text: TextKey }) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();

  return (
    <KText type="p-xxs" style={{ color: colors.text300 }}>
      {t(text)}
    </KText>
  );
}

const styles = StyleSheet.create({
  state: { gap: 12, paddingBottom: 12 },
  badge: { alignSelf: 'flex-start', marginTop: 12 },
  button: { marginTop: 8 },
});
