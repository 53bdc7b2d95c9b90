/*
 * Draws one city of the sheet as a row to tap: a checkbox in a multiple choice, otherwise a button
 * that is marked as pressed when chosen.
 */
import type { Ref } from 'react';
import { StyleSheet, type View } from 'react-native';
import { pressedState } from '@/platform/pressedState';
import { CAction } from '@/ui/buttons/CAction';
import { LocationName } from './LocationName';

type LocationCityRowProps = {
  ref?: Ref<View>;
  name: string;
  isMany: boolean;
  isChosen: boolean;
  isIndented: boolean;
  onPress: () => void;
};

/**
 * `name` gathers the remaining props, not just the text, so that they can go to `LocationName` as
 * they are; the text itself is `name.name`.
 */
export const LocationCityRow = ({ ref, isIndented, onPress, ...name }: LocationCityRowProps) => (
  <CAction
    ref={ref}
    accessibilityRole={name.isMany ? 'checkbox' : 'button'}
    {...(name.isMany ? { 'aria-checked': name.isChosen } : pressedState(name.isChosen))}
    onPress={onPress}
    style={[styles.row, isIndented && styles.indented]}
  >
    <LocationName {...name} />
  </CAction>
);

const styles = StyleSheet.create({ row: { minHeight: 48, paddingVertical: 10 }, indented: { paddingLeft: 20 } });
