import type { ViewProps } from 'react-native';

/** For what something else covers for a while: neither screen readers nor keys get there. */
export const beneath: ViewProps = { 'aria-hidden': true };
