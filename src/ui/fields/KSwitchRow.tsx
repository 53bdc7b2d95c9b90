/*
 * Shows a setting as an option row whose value is a switch. The state belongs to the caller: a
 * flip only calls `onChange`, and the row follows when the new `value` comes back. The description
 * is drawn either by the row or, separately, by the second component here.
 */
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { KText } from '../text/KText';
import { KSwitch } from './KSwitch';
import { OptionRow } from '../rows/OptionRow';
import { useAppTheme } from '../theme/useAppTheme';

type KSwitchRowProps = {
  label: string;
  value: boolean;
  onChange: (value: boolean) => void;
  /** The address of a picture in front of the label. */
  titleImg?: string | null;
  description?: string;
  /** The caller draws the description itself, below the section, with `KSwitchRowDescription`. */
  showDescriptionOutside?: boolean;
  disabled?: boolean;
  lastRow?: boolean;
  style?: StyleProp<ViewStyle>;
};

export function KSwitchRow({
  label,
  value,
  onChange,
  titleImg,
  description,
  showDescriptionOutside,
  disabled,
  lastRow,
  style,
}: KSwitchRowProps) {
  // The label also goes to the switch, which needs a name of its own for screen readers.
  return (
    <OptionRow
      titleImg={titleImg}
      label={label}
      labelStyle={styles.label}
      info={showDescriptionOutside ? undefined : description}
      disabled={disabled}
      lastRow={lastRow}
      style={style}
      isValueLabelled
      value={<KSwitch accessibilityLabel={label} value={value} onValueChange={onChange} disabled={disabled} />}
    />
  );
}

/**
 * With `showDescriptionOutside` the row drops its description, so the caller has to pass the text
 * here again.
 */
export function KSwitchRowDescription({ description }: { description?: string }) {
  const { colors } = useAppTheme();
  if (!description) return null;
  return (
    <KText type="p-xs" style={[styles.description, { color: colors.text300 }]}>
      {description}
    </KText>
  );
}

const styles = StyleSheet.create({
  label: { opacity: 1 },
  description: { paddingHorizontal: 20 },
});
