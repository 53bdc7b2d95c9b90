import type { ViewProps } from 'react-native';

/** For what lies over a list and has buttons: in a browser, these keep the wheel and a finger from what is beneath. */
export const scrolledOver = (_scroll: (by: number) => void): ViewProps => ({});
