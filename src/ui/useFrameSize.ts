import { useWindowDimensions } from 'react-native';

const NARROWEST_TABLET = 600;
const WIDEST_PHONE = 430;

/** The size of the app's own frame: the window, but on tablets and open foldables it stays as wide as a phone. */
export function useFrameSize() {
  const { width, height } = useWindowDimensions();
  return { width: width < NARROWEST_TABLET ? width : WIDEST_PHONE, height };
}

/** The colour beside the frame. White and black status bar icons can both be read on it. */
export const surroundings = '#787B82';
