/*
 * Draws a text-only button that turns from the brand colour to `text400` when disabled. It resets
 * nothing itself; that is up to `onPress`.
 */
import { useTranslation } from 'react-i18next';
import { TouchableOpacity } from 'react-native';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

type ResetFiltersProps = { onPress: () => void; disabled?: boolean; text?: string };

/**
 * An empty `text` also gets the translated default, because the fallback uses `||`.
 */
export function ResetFilters({ onPress, disabled = false, text }: ResetFiltersProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();

  return (
    <TouchableOpacity
      accessibilityRole="button"
      disabled={disabled}
      hitSlop={{ top: 25, bottom: 25, left: 15, right: 25 }}
      onPress={onPress}
    >
      <KText type="p-sm" style={{ color: disabled ? colors.text400 : colors.textBrand }}>
        {text || t('reset_filters_all')}
      </KText>
    </TouchableOpacity>
  );
}
