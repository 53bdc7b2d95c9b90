import type { ViewProps } from 'react-native';

/** For what hides its buttons until they are swiped in sight: a browser's Tab key leads to them all the same. */
export const whileFocused = (_show: () => void, _hide: () => void): ViewProps => ({});
