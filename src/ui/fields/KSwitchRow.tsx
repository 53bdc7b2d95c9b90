import { StyleSheet, Switch, type StyleProp, type SwitchProps, type ViewStyle } from 'react-native';
import { KText } from '../text/KText';
import { OptionRow } from '../rows/OptionRow';
import { useAppTheme } from '../theme/useAppTheme';

type KSwitchRowProps = {
  label: string;
  value: boolean;
  onChange: (value: boolean) => void;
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
  description,
  showDescriptionOutside,
  disabled,
  lastRow,
  style,
}: KSwitchRowProps) {
  const { colors } = useAppTheme();
  // The browser's switch has its own name for the colour of the thumb when it is on.
  const browserThumb = { activeThumbColor: colors.controlWhite } as SwitchProps;

  return (
    <OptionRow
      label={label}
      labelStyle={styles.label}
      info={showDescriptionOutside ? undefined : description}
      disabled={disabled}
      lastRow={lastRow}
      style={style}
      value={
        <Switch
          accessibilityLabel={label}
          value={value}
          onValueChange={onChange}
          disabled={disabled}
          trackColor={{ true: colors.controlBrand100, false: colors.controlDisabled }}
          thumbColor={value ? colors.controlWhite : undefined}
          {...browserThumb}
        />
      }
    />
  );
}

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
