import type { ViewProps } from 'react-native';

/** For what leaves: a second press of the Enter key is no more meant for it than a second tap. */
export const outOfReach: ViewProps = {};
