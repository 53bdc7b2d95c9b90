import { useTranslation } from 'react-i18next';
import { TouchableOpacity } from 'react-native';
import { CloseButtonIcon } from '../icons/CloseButtonIcon';

export function CloseButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();

  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={t('close')}
      hitSlop={{ top: 25, bottom: 25, left: 15, right: 25 }}
      onPress={onPress}
    >
      <CloseButtonIcon />
    </TouchableOpacity>
  );
}
