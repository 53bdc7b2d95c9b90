import type { View } from 'react-native';

/** Takes the screen reader into what has opened. Android's finds what is left to it by itself. */
export const leadReader = (_layer: View) => {};
