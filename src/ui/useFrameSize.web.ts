import { useWindowDimensions } from 'react-native';

const WIDEST_PHONE = 430;

/** The size of the app's own frame: in a wide browser window it stays as wide as a phone. */
export function useFrameSize() {
  const { width, height } = useWindowDimensions();
  return { width: Math.min(width, WIDEST_PHONE), height };
}

/** The colour beside the frame. */
export const surroundings = '#D5D8DE';
