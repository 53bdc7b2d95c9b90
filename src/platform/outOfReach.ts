import type { ViewProps } from 'react-native';

/** For what is leaving or not visible yet: neither a tap nor the Enter key should press it. */
export const outOfReach: ViewProps = {};
