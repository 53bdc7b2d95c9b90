/*
 * Turns names for backgrounds and border colours into colours of the current theme and puts them
 * on a plain view. Other view props are passed through.
 */
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { useAppTheme } from '@/ui/theme/useAppTheme';

type ContainerElementProps = ViewProps & {
  borderTop?: boolean;
  borderBottom?: boolean;
  borderColor?: 'action' | 'blank' | 'dark' | 'light';
  background?: 'dialog' | 'page' | 'highlight';
  style?: StyleProp<ViewStyle>;
};

/** A view with one of the named backgrounds, and hairlines. Their colours override those in `style`. */
export function ContainerElement({
  borderTop,
  borderBottom,
  borderColor,
  background,
  style,
  ...props
}: ContainerElementProps) {
  const { colors } = useAppTheme();
  const borders = {
    action: colors.textBrand,
    blank: colors.bgPrimary,
    dark: colors.border100,
    light: colors.border100,
  };
  const backgrounds = { dialog: colors.bgPrimary, page: colors.bgSecondary, highlight: colors.bgTop };

  // Later entries win, so the caller's `style` comes first. A border width given there stays in
  // force when its flag is off, while both colours are always set: with neither name given,
  // `light` and `dialog` apply.
  return (
    <View
      {...props}
      style={[
        style,
        borderTop && { borderTopWidth: StyleSheet.hairlineWidth },
        borderBottom && { borderBottomWidth: StyleSheet.hairlineWidth },
        { borderColor: borders[borderColor ?? 'light'], backgroundColor: backgrounds[background ?? 'dialog'] },
      ]}
    />
  );
}
