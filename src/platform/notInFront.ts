import type { ViewStyle } from 'react-native';

/** For what keeps its place and measures while something else is in front: a browser's Tab key would lead on into it. */
export const notInFront: ViewStyle = {};
