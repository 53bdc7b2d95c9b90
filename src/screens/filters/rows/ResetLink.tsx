/*
 * Draws a small text button in the brand colour, or in the disabled colour when there is nothing
 * to reset. What gets emptied is up to `onPress`; `hitSlop` lets touches slightly outside the
 * short text count too.
 */
import { useTranslation } from 'react-i18next';
import { TouchableOpacity } from 'react-native';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/** Empties one section or one sheet; `ResetFilters` is for all filters. */
export function ResetLink({ disabled, onPress }: { disabled: boolean; onPress: () => void }) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();

  return (
    <TouchableOpacity accessibilityRole="button" disabled={disabled} hitSlop={14} onPress={onPress}>
      <KText type="p-sm" style={{ color: disabled ? colors.textDisabled : colors.textBrand }}>
        {t('reset_filters')}
      </KText>
    </TouchableOpacity>
  );
}
