/*
 * Wraps `KButton` with a smaller text and padding of its own, and repeats the title as the label
 * for screen readers.
 */
import { type ColorValue, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { KButton } from '@/ui/buttons/KButton';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

type VerificationButtonProps = {
  title: string;
  onPress: () => void;
  color?: ColorValue;
  style?: StyleProp<ViewStyle>;
};

/** A button as wide as its text, for the next step of a verification. */
export function VerificationButton({ title, onPress, color, style }: VerificationButtonProps) {
  const { colors } = useAppTheme();

  // Later styles win: `color` overrides the button's own background, and `style` can override
  // both. Without `color` the entry is false, which React Native skips.
  return (
    <KButton
      type="primary"
      accessibilityLabel={title}
      onPress={onPress}
      style={[styles.button, !!color && { backgroundColor: color }, style]}
    >
      <KText type="p-sm" style={{ color: colors.textButton }}>
        {title}
      </KText>
    </KButton>
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'flex-start', paddingHorizontal: 16, paddingVertical: 10, borderRadius: 8 },
});
