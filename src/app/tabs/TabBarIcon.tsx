import type { FC, PropsWithChildren } from 'react';
import { View, type ColorValue, type ViewProps } from 'react-native';
import type { SvgProps } from 'react-native-svg';

type TabBarIconProps = PropsWithChildren<ViewProps & { source: FC<SvgProps>; size: number; color: ColorValue }>;

/** A tab's icon and badge. Screen readers read the tab's label instead. */
export function TabBarIcon({ source: Drawing, size, color, children, ...props }: TabBarIconProps) {
  return (
    <View aria-hidden {...props}>
      <Drawing width={size} height={size} color={color} />
      {children}
    </View>
  );
}
