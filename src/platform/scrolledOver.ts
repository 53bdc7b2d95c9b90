import type { ViewProps } from 'react-native';

/** For what lies over a list and has buttons: in browsers, `scroll` has to pass wheel and touches on to the list. */
export const scrolledOver = (_scroll: (by: number) => void): ViewProps => ({});
