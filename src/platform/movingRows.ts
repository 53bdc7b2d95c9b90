import { LinearTransition } from 'react-native-reanimated';

/** How the rows of a list close up when one of them goes. */
export const movingRows = LinearTransition;
