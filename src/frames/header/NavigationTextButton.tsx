/*
 * Draws a short text as a header button, in a paler role when disabled.
 */
import { StyleSheet } from 'react-native';
import { CAction } from '@/ui/buttons/CAction';
import { TextWrapper } from '@/ui/text/TextWrapper';

type NavigationTextButtonProps = { label: string; onPress?: () => void; disabled?: boolean; hidden?: boolean };

/** A text button at the right end of the bar. */
export function NavigationTextButton({ label, onPress, disabled, hidden }: NavigationTextButtonProps) {
  // A disabled button needs a handler too: without `onPress` it isn't drawn at all, whatever
  // `disabled` says.
  if (hidden || !onPress) return null;

  return (
    <CAction isDisabled={disabled} hitSlop={10} onPress={onPress}>
      <TextWrapper color={disabled ? 'disabled' : 'action'} maxFontSizeMultiplier={1.5} style={styles.label}>
        {label}
      </TextWrapper>
    </CAction>
  );
}

const styles = StyleSheet.create({ label: { fontSize: 16, fontWeight: '400' } });
