import type { ViewStyle } from 'react-native';

/** In a transition, as the view must stay visible while it slides out of sight. */
export const notInFront = {
  visibility: 'hidden',
  transitionProperty: 'visibility',
  transitionDuration: '300ms',
} as ViewStyle;
