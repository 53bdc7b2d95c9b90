import type { ViewStyle } from 'react-native';

/** Hides what reaches beyond a view. In browsers, `hidden` would still scroll there when something in it is focused. */
export const cutOff: ViewStyle = { overflow: 'hidden' };

/** Only left and right: further down, pictures outside the view must still load ahead. */
export const cutOffSideways = cutOff;
