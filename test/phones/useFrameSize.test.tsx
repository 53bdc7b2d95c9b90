/*
 * Copies the hook's width out of a mounted component while the window is resized. Widths up to 599
 * pass through unchanged, and from 600 on the frame is 430 wide.
 */
import { Dimensions } from 'react-native';
import { act, create } from 'react-test-renderer';
import { useFrameSize } from '@/ui/useFrameSize';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

test('the app fills a phone’s screen, and stays as wide as a phone on larger ones', () => {
  let width = 0;
  const Frame = () => {
    ({ width } = useFrameSize());
    return null;
  };
  act(() => void create(<Frame />));
  for (const [window, frame] of [
    [320, 320],
    [599, 599],
    [600, 430],
    [1280, 430],
  ]) {
    // `act` applies the re-render before the width is read.
    act(() => Dimensions.set({ window: { width: window, height: 800, scale: 1, fontScale: 1 } }));
    expect([window, width]).toEqual([window, frame]);
  }
});
