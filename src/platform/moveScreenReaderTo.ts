import type { View } from 'react-native';

/** Moves the screen reader's focus into a layer that has opened. Android's does it by itself. */
export const moveScreenReaderTo = (_layer: View) => {};
