import type { View } from 'react-native';

/**
 * For what lies over the rest of the app: until the returned function is called, the keyboard can't reach what is beneath
 * it. A phone sees to that by itself.
 */
export const coverRest = (_layer: View | Element | null) => () => {};
