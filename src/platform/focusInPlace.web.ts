import type { TextInput } from 'react-native';

/** A browser would scroll what is around the field, even where nobody could scroll it back. */
export const focusInPlace = (field: TextInput | null) => (field as HTMLElement | null)?.focus({ preventScroll: true });
