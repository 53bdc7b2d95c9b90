import type { FocusEvent } from 'react-native';

/** Whether keys have brought the focus there. A phone's buttons take none from a finger, a browser's do. */
export const isFocusedByKeys = (_event: FocusEvent) => true;
