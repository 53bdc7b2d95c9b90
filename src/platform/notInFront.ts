import type { ViewStyle } from 'react-native';

/** For what stays mounted and laid out behind something else: without this, a browser's Tab key would go into it. */
export const notInFront: ViewStyle = {};
