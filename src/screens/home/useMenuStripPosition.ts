import { useAnimatedReaction, useDerivedValue, useSharedValue } from 'react-native-reanimated';
import { useNavBar } from '@/frames/useNavBar';
import { moveStrip, shownStrip } from './moveStrip';

/** Where the chip strip stands: 0 when it is shown, minus its height when it is away. */
export function useMenuStripPosition() {
  const { scrollY, largeHeaderHeight } = useNavBar();
  const track = useSharedValue(shownStrip);

  useAnimatedReaction(
    () => scrollY.get(),
    (y) => {
      track.set(moveStrip(track.get(), y, largeHeaderHeight));
    },
    [largeHeaderHeight],
  );
  return useDerivedValue(() => -track.get().offset);
}
