import { Extrapolation, interpolate } from 'react-native-reanimated';
import { PHASE1_END } from './headerRules';

/** A value that goes with the ads' offset from the first point to the last, and stands still outside of these. */
export const follow = (offset: number, points: number[], values: number[]) => {
  'worklet';
  return interpolate(offset, points, values, Extrapolation.CLAMP);
};

/** How far the banner's lower edge has come up, from what the open one lacks. */
export const getBannerLoss = (offset: number, missing: number) => {
  'worklet';
  return follow(offset, [0, PHASE1_END], [missing, 90]);
};
