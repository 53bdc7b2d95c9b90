import type { ViewProps } from 'react-native';

/** For what leaves, or isn't seen yet: a press of the Enter key is no more meant for it than a tap. */
export const outOfReach: ViewProps = {};
