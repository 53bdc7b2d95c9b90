import { useWindowDimensions } from 'react-native';

/** The size of the app's own frame: on a phone, the window. */
export function useFrameSize() {
  const { width, height } = useWindowDimensions();
  return { width, height };
}
