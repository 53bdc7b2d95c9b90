import type { FC } from 'react';
import type { SvgProps } from 'react-native-svg';
import type { ThemeColors } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';

export type ModeIconProps = SvgProps & { isDisabled?: boolean };

/** The icon of a view (list, gallery, map); dimmed unless it is the current one. */
export function ModeIcon({
  drawing: Drawing,
  dimmed,
  isDisabled,
  ...props
}: ModeIconProps & { drawing: FC<SvgProps>; dimmed: keyof ThemeColors }) {
  const { colors } = useAppTheme();
  return <Drawing color={isDisabled ? colors[dimmed] : colors.text100} {...props} />;
}
