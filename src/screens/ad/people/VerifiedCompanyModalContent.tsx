/*
 * Shows an introduction and a starred list of what was checked for a company. The content is the
 * same for each company, as it takes no props: texts come from the translations, colours from the
 * theme.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { KText } from '@/ui/text/KText';
import { StarBulletPoint } from '@/ui/rows/StarBulletPoint';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/**
 * Each name completes a translation key, such as `company_verification_benefits.tax_number`, and
 * serves as the React key, so names must be unique and have a translation. Their order is the
 * order on the screen.
 */
const benefits = ['tax_number', 'legal_address', 'director_proof'] as const;

/** What a company has proved to get its verified mark. */
export function VerifiedCompanyModalContent() {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const color = { color: colors.text100 };

  return (
    <View style={[styles.box, { backgroundColor: colors.bgPrimary }]}>
      <KText type="p-xs" style={[styles.intro, color]}>
        {t('company_verified_description')}
      </KText>
      <View style={styles.list}>
        {benefits.map((benefit) => (
          <View key={benefit} style={styles.row}>
            <StarBulletPoint color="#A78BFA" style={styles.star} />
            <KText type="p-xs" style={[styles.benefit, color]}>
              {t(`company_verification_benefits.${benefit}`)}
            </KText>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * Created once, outside the component, so the theme's colours are merged in while rendering.
 */
const styles = StyleSheet.create({
  box: { width: '100%', paddingTop: 12, borderRadius: 20 },
  intro: { marginBottom: 8 },
  list: { gap: 12 },
  row: { flexDirection: 'row', gap: 8 },
  star: { marginTop: 2 },
  benefit: { flex: 1 },
});
