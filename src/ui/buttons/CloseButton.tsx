/*
 * Draws a close icon as a button; since it has no text, the translated label gives screen readers
 * its name, and the hit slop enlarges its touch area.
 */
import { useTranslation } from 'react-i18next';
import { TouchableOpacity } from 'react-native';
import { CloseButtonIcon } from '../icons/CloseButtonIcon';
import { headerButtonHitSlop } from './headerButtonHitSlop';

export function CloseButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();

  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={t('close')}
      hitSlop={headerButtonHitSlop}
      onPress={onPress}
    >
      <CloseButtonIcon />
    </TouchableOpacity>
  );
}
