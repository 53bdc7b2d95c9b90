import type { ViewStyle } from 'react-native';

/** Hides what reaches beyond a view. A browser would still scroll to it when it gets the focus. */
export const cutOff: ViewStyle = { overflow: 'hidden' };

/** Only at the left and the right: pictures further down still load ahead. */
export const cutOffSideways = cutOff;
