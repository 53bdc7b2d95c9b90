import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import type { NumberRange } from '../fields/numberRange';
import { showToast } from './showToast';
import { useAppTheme } from '../theme/useAppTheme';

/** Returns a function that shows which bound a number would break. */
export function useBoundToast({ minValue, maxValue }: NumberRange) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();

  return (bound: keyof NumberRange) => {
    const text =
      bound === 'minValue' ? t('min_number_of_renewals', { minValue }) : t('max_number_of_renewals', { maxValue });
    showToast(text, {
      contentContainerStyle: [styles.box, { backgroundColor: colors.text100 }],
      text1Style: [styles.text, { color: colors.bgPrimary }],
    });
  };
}

const styles = StyleSheet.create({
  box: { borderRadius: 8, paddingHorizontal: 12, paddingVertical: 8 },
  text: { fontFamily: 'Kelvo-Regular', fontWeight: '500' },
});
