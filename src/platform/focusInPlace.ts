import type { TextInput } from 'react-native';

/** Focuses a field that is still moving into view. */
export const focusInPlace = (field: TextInput | null) => field?.focus();
