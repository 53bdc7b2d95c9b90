/*
 * Leaves the decision to the browser's `:focus-visible` rule, which also matches text fields that
 * were clicked.
 */
import type { FocusEvent } from 'react-native';

export const isFocusedByKeys = ({ target }: FocusEvent) => (target as unknown as Element).matches(':focus-visible');
