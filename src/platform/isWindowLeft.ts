import type { BlurEvent } from 'react-native';

/** Whether a field lost the focus only because its browser window did; the field gets it back with the window. */
export const isWindowLeft = (_event: BlurEvent) => false;
