import type { TextInput } from 'react-native';

/** Without `preventScroll` a browser would also scroll containers around the field that people can't scroll back. */
export const focusInPlace = (field: TextInput | null) => (field as HTMLElement | null)?.focus({ preventScroll: true });
