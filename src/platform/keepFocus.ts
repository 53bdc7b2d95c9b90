import type { ViewProps } from 'react-native';

/** For what stands beside a field and is pressed while typing: the field keeps its focus. A phone does that by itself. */
export const keepFocus: ViewProps = {};
