import type { ViewStyle } from 'react-native';

/** For what moves or fades while scrolling: a browser layer of its own saves repainting. Phones need none. */
export const ownLayer: ViewStyle = {};
