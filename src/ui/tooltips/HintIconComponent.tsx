/*
 * Shows a hint through the app's message overlay instead of drawing it here: a press dispatches
 * the text to the store. The button itself keeps no state.
 */
import { useTranslation } from 'react-i18next';
import { Keyboard, StyleSheet } from 'react-native';
import InfoAlert from '@/img/alert_info.svg';
import { useAppDispatch } from '@/store/hooks';
import { openMessageOverlay } from '@/store/overlaySlice';
import { CAction } from '../buttons/CAction';
import { useAppTheme } from '../theme/useAppTheme';

/** The small button beside a field that says what to enter. */
export function HintIconComponent({ hint }: { hint: string }) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const dispatch = useAppDispatch();

  const press = () => {
    // Puts the keyboard away before the message opens, since the field beside the button may still
    // have the focus.
    Keyboard.dismiss();
    dispatch(openMessageOverlay({ title: '', body: hint, type: 'info' }));
  };

  // The button is 22 wide and `hitSlop` adds 11 on each side, so it can be touched across 22 + 2 ×
  // 11 = 44.
  return (
    <CAction accessibilityLabel={t('help')} hitSlop={11} onPress={press} style={styles.button}>
      <InfoAlert width={24} height={24} color={colors.text100} />
    </CAction>
  );
}

const styles = StyleSheet.create({
  button: {
    width: 22,
    height: 22,
    minWidth: 22,
    minHeight: 22,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
