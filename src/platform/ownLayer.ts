import type { ViewStyle } from 'react-native';

/** For what moves or fades with every frame of a scroll: a browser then needn't draw it anew. A phone never does. */
export const ownLayer: ViewStyle = {};
