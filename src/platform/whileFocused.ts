import type { ViewProps } from 'react-native';

/** For rows that show their buttons on a swipe: in browsers, also while one of the buttons has the focus. */
export const whileFocused = (_show: () => void, _hide: () => void): ViewProps => ({});
