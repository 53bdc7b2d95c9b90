/*
 * Types the styles, animated ones included, that `Moving` accepts.
 */
import type { ViewProps } from 'react-native';
import type { AnimatedProps } from 'react-native-reanimated';

export type MovedStyle = AnimatedProps<ViewProps>['style'];
