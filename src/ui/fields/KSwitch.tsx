import { Switch, type SwitchProps } from 'react-native';
import { useAppTheme } from '../theme/useAppTheme';

type KSwitchProps = Pick<SwitchProps, 'value' | 'onValueChange' | 'disabled' | 'style'> & {
  accessibilityLabel: string | undefined;
};

/** The bare on/off switch, in the app's colours. */
export function KSwitch(props: KSwitchProps) {
  const { colors } = useAppTheme();
  // In browsers, the colour of the thumb of a switch that is on has a prop of its own.
  const browserThumb = { activeThumbColor: colors.controlWhite } as SwitchProps;

  return (
    <Switch
      {...props}
      trackColor={{ true: colors.controlBrand100, false: colors.controlDisabled }}
      thumbColor={props.value ? colors.controlWhite : undefined}
      {...browserThumb}
    />
  );
}
