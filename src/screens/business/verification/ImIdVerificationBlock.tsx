/*
 * Shows a heading that has the service's logo set between two pieces of text, and below it the
 * state for `row.buttonType`. `VerificationInfoBlock` chooses what that state looks like; a press
 * there comes back here and goes to `onActivate` together with the row.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { UserSettingsRow } from '@/api/endpoints/UserSettingsData';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { ImIDSmallIcon } from './ImIDSmallIcon';
import { VerificationInfoBlock } from './VerificationInfoBlock';

type ImIdVerificationBlockProps = { row: UserSettingsRow; onActivate: (row: UserSettingsRow) => void };

/** The state of a person's verification by the identity service, and the button for the next step. */
export function ImIdVerificationBlock({ row, onActivate }: ImIdVerificationBlockProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const textStyle = { color: colors.text100 };

  // `accessible` makes the heading one element for screen readers, and the label spells out the
  // name that is otherwise only a picture. The label keeps the translation's own spaces, while the
  // visible text is trimmed and the logo's margin makes the gap.
  return (
    <View style={styles.block}>
      <View
        accessible
        accessibilityLabel={`${t('verification_with')}imID${t('verification_with_prefix')}`}
        style={styles.title}
      >
        <KText type="p-md" style={textStyle}>
          {t('verification_with').trim()}
        </KText>
        <ImIDSmallIcon textColor={colors.text100} style={styles.name} />
        <KText type="p-md" style={textStyle}>
          {t('verification_with_prefix')}
        </KText>
      </View>
      <View style={styles.block}>
        <VerificationInfoBlock buttonType={row.buttonType} onActivate={() => onActivate(row)} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { flexGrow: 1 },
  title: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', marginTop: 12 },
  name: { marginLeft: 4 },
});
