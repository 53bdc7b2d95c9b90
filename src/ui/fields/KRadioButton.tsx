/*
 * Draws a ring, with a dot in it while checked, beside an optional label and an optional info
 * button. The checked state is the caller's `value` or, without one, the state kept here. Each
 * button stands alone and knows nothing of its neighbours, so a caller that wants one choice out
 * of several has to uncheck the others.
 */
import { useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { KText } from '../text/KText';
import { useAppTheme } from '../theme/useAppTheme';
import { InfoTooltipButton } from '../tooltips/InfoTooltipButton';

type KRadioButtonProps<Name> = {
  size?: keyof typeof sizes;
  /** Only if the caller keeps the state. */
  value?: boolean;
  /**
   * Only the starting state; changing it later has no effect.
   */
  defaultValue?: boolean;
  onCheck?: (isChecked: boolean, name: Name) => void;
  /** Passed to `onCheck`. */
  name?: Name;
  label?: string;
  /** Needs a `TooltipProvider` around the button. */
  tooltipText?: string;
};

/**
 * `Name` follows from the `name` given, so `onCheck` gets it with its exact type; without one it
 * is `undefined`.
 */
export function KRadioButton<Name = undefined>({
  size = 'sm',
  value,
  defaultValue = false,
  onCheck,
  name,
  label,
  tooltipText,
}: KRadioButtonProps<Name>) {
  const { colors } = useAppTheme();
  const [isKeptChecked, setIsKeptChecked] = useState(value ?? defaultValue);
  const isChecked = value ?? isKeptChecked;
  const { ring, dot } = sizes[size];

  const press = () => {
    setIsKeptChecked(!isKeptChecked);
    onCheck?.(!isKeptChecked, name as Name);
  };

  // Without a tooltip, the pressable part grows to fill the row, so the space beside a short label
  // reacts too.
  return (
    <View style={styles.row}>
      <TouchableOpacity
        accessibilityRole="radio"
        accessibilityLabel={label}
        aria-checked={isChecked}
        onPress={press}
        style={[styles.choice, !tooltipText && styles.wide]}
      >
        <View style={[styles.ring, getCircle(ring), { borderColor: colors.borderBrand }]}>
          {isChecked && <View style={[getCircle(dot), { backgroundColor: colors.borderBrand }]} />}
        </View>
        {!!label && (
          <KText type="p-sm" style={[styles.label, { color: colors.text200 }]}>
            {label}
          </KText>
        )}
      </TouchableOpacity>
      {!!tooltipText && <InfoTooltipButton text={tooltipText} style={styles.info} />}
    </View>
  );
}

/**
 * Diameters in pixels. The ring includes its border of 1: for `md`, 16 leaves 14 inside, so the
 * dot of 10 has 2 around it.
 */
const sizes = { sm: { ring: 12, dot: 7 }, md: { ring: 16, dot: 10 }, lg: { ring: 20, dot: 12 } };

const getCircle = (side: number) => ({ width: side, height: side, borderRadius: side / 2 });

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 8, width: '100%', paddingRight: 20 },
  /** Larger than it looks, so that it is easy to tap. */
  choice: { flexDirection: 'row', alignItems: 'flex-start', gap: 8, flexShrink: 1, padding: 10, margin: -10 },
  wide: { flexGrow: 1 },
  ring: { borderWidth: 1, alignItems: 'center', justifyContent: 'center' },
  label: { flexShrink: 1, lineHeight: 24, top: -4 },
  info: { width: 24, height: 24, top: 2 },
});
