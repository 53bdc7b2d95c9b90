import type { ViewStyle } from 'react-native';

export const notInFront = { visibility: 'hidden' } as ViewStyle;
