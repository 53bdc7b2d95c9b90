/*
 * Draws a labelled box inside a `CAction`, which handles the press and the disabled state. Fill
 * and label colour are chosen separately from the same two flags.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { CAction } from './CAction';
import { TextWrapper, type TextWrapperColor } from '../text/TextWrapper';
import { useAppTheme } from '../theme/useAppTheme';

type FormButtonProps = {
  label: string;
  onPress: () => void;
  isDisabled?: boolean;
  /** A less prominent look, for the second choice. */
  inverted?: boolean;
  /**
   * Applied to the box inside the press target, so the gap above the box responds to presses too.
   */
  marginTop?: number;
  buttonStyles?: StyleProp<ViewStyle>;
};

/** The older full-width button of forms. */
export function FormButton({ label, onPress, isDisabled, inverted, marginTop = 0, buttonStyles }: FormButtonProps) {
  const { colors } = useAppTheme();
  // Disabled and inverted buttons share this fill; only the label's colour tells them apart.
  const fill = inverted || isDisabled ? colors.controlDefault : colors.controlBrand100;

  return (
    <CAction event="formButton" accessibilityLabel={label} isDisabled={isDisabled} onPress={onPress}>
      <View style={[styles.box, { backgroundColor: fill, marginTop }, buttonStyles]}>
        <TextWrapper color={labelColor(isDisabled, inverted)} style={styles.label}>
          {label}
        </TextWrapper>
      </View>
    </CAction>
  );
}

/**
 * Disabled is tested first, so a button that is both disabled and inverted gets the 'disabled'
 * colour.
 */
function labelColor(isDisabled?: boolean, inverted?: boolean): TextWrapperColor {
  if (isDisabled) return 'disabled';
  return inverted ? 'text' : 'white';
}

/**
 * A minimum height, not a fixed one, lets the box grow when a long label wraps.
 */
const styles = StyleSheet.create({
  box: {
    minHeight: 48,
    borderRadius: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: { fontSize: 14, fontWeight: '500', textAlign: 'center' },
});
