import type { ViewStyle } from 'react-native';

/** What slides out of sight is hidden once it has. */
export const notInFront = {
  visibility: 'hidden',
  transitionProperty: 'visibility',
  transitionDuration: '300ms',
} as ViewStyle;
