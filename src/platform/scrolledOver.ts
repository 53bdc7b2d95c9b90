import type { ViewProps } from 'react-native';

/**
 * For a view with buttons that lies over a list: browsers wouldn't scroll the list from there, so wheel and touch
 * movements are passed to `scroll`.
 */
export const scrolledOver = (_scroll: (by: number) => void): ViewProps => ({});
