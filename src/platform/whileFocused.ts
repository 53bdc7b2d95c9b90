import type { ViewProps } from 'react-native';

/** Rows show their buttons on a swipe. In browsers, they also show them while one of the buttons has the focus. */
export const whileFocused = (_show: () => void, _hide: () => void): ViewProps => ({});
