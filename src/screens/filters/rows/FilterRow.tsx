/*
 * Stacks its children vertically with `gap` between them.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

export const FilterRow = ({ gap, children }: { gap: number; children: ReactNode }) => (
  <View style={{ gap }}>{children}</View>
);
