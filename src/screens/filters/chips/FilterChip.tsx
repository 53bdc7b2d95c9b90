/*
 * Draws one pressable chip that keeps no state: the caller says whether it is on and reacts to
 * `onPress`. `type` gives the accessibility role and the corner radius, while `isOn` gives the
 * colours.
 */
import { Platform, StyleSheet, TouchableOpacity } from 'react-native';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

type FilterChipProps = {
  label: string;
  isOn: boolean;
  /** "radio" chips are round: only one of them can be on. */
  type: 'radio' | 'checkbox';
  onPress: () => void;
};

export function FilterChip({ label, isOn, type, onPress }: FilterChipProps) {
  const { colors } = useAppTheme();
  const isRadio = type === 'radio';
  // Read only on Android, where 3 to 6 characters get a minimum text width: "Used" has 4, so it
  // gets 60 as a radio chip and 40 as a checkbox.
  const isShort = label.length >= 3 && label.length <= 6;

  return (
    <TouchableOpacity
      accessibilityRole={type}
      aria-checked={isOn}
      hitSlop={4}
      onPress={onPress}
      style={[
        styles.chip,
        { borderRadius: isRadio ? 100 : 4, backgroundColor: isOn ? colors.controlTabSelected : colors.controlDefault },
      ]}
    >
      <KText
        type="p-xs"
        numberOfLines={1}
        style={[
          { color: isOn ? colors.textTabSelected : colors.textTabUnselected },
          // Android measures short words too narrowly and would cut them.
          Platform.OS === 'android' && [styles.centred, isShort && { minWidth: isRadio ? 60 : 40 }],
        ]}
      >
        {label}
      </KText>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  chip: { maxWidth: '100%', paddingVertical: 8, paddingHorizontal: 16 },
  centred: { textAlign: 'center' },
});
