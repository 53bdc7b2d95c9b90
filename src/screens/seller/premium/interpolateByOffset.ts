import { Extrapolation, interpolate } from 'react-native-reanimated';
import { PHASE1_END } from './headerRules';

/** Interpolates a value by the scroll offset, and stops at both ends. */
export const interpolateByOffset = (offset: number, points: number[], values: number[]) => {
  'worklet';
  return interpolate(offset, points, values, Extrapolation.CLAMP);
};

/** By how much the banner's lower edge has moved up. It starts at `missing`. */
export const getBannerShift = (offset: number, missing: number) => {
  'worklet';
  return interpolateByOffset(offset, [0, PHASE1_END], [missing, 90]);
};
