import { LinearTransition } from 'react-native-reanimated';

/** Animates how the rows of a list move up when one of them is removed. */
export const movingRows = LinearTransition;
