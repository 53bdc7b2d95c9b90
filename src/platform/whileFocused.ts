import type { ViewProps } from 'react-native';

/** For rows whose buttons only a swipe shows: in browsers the row also opens while one of them has the focus. */
export const whileFocused = (_show: () => void, _hide: () => void): ViewProps => ({});
