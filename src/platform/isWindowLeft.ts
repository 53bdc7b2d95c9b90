import type { BlurEvent } from 'react-native';

/** Whether the focus is only gone while people look into another window of their browser; it returns with them. */
export const isWindowLeft = (_event: BlurEvent) => false;
