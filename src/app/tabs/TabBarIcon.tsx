import type { FC, PropsWithChildren } from 'react';
import { View, type ColorValue, type ViewProps } from 'react-native';
import type { SvgProps } from 'react-native-svg';

type TabBarIconProps = PropsWithChildren<ViewProps & { source: FC<SvgProps>; size: number; color: ColorValue }>;

export function TabBarIcon({ source: Drawing, size, color, children, ...props }: TabBarIconProps) {
  return (
    <View {...props}>
      <Drawing width={size} height={size} color={color} />
      {children}
    </View>
  );
}
