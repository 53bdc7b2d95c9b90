import type { FocusEvent } from 'react-native';

/** Whether the focus came by keyboard. On phones a tap doesn't focus a button; in browsers it does. */
export const isFocusedByKeys = (_event: FocusEvent) => true;
