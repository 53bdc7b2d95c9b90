/*
 * Draws the square button that sends a reply; the caller decides when it is disabled, which also
 * changes its colour.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import TopArrowIcon from './top_arrow.svg';

type MessageSendButtonProps = { isDisabled: boolean; onPress: () => void };

export function MessageSendButton({ isDisabled, onPress }: MessageSendButtonProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();

  // The square is 32 wide, and `hitSlop` adds 8 on each side, so it reacts to touches across 48.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={t('send')}
      disabled={isDisabled}
      hitSlop={8}
      onPress={onPress}
      style={[styles.button, { backgroundColor: isDisabled ? colors.controlDisabled : colors.textBrand }]}
    >
      <TopArrowIcon />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  button: { width: 32, height: 32, borderRadius: 8, alignItems: 'center', justifyContent: 'center' },
});
