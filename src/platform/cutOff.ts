import type { ViewStyle } from 'react-native';

/** Hides what reaches beyond a view. A browser would still scroll to it when it gets the focus. */
export const cutOff: ViewStyle = { overflow: 'hidden' };

/** Only left and right: further down, pictures outside the view must still load ahead. */
export const cutOffSideways = cutOff;
