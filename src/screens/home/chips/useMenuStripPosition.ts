import { useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import { useNavBar } from '@/frames/useNavBar';
import { moveStrip, shownStrip } from './moveStrip';

/** The chip strip's vertical offset: 0 when it is shown, minus its height when it is hidden. */
export function useMenuStripPosition() {
  const { scrollY, largeHeaderHeight } = useNavBar();
  const track = useSharedValue(shownStrip);
  const position = useSharedValue(0);

  useAnimatedReaction(
    () => scrollY.get(),
    (y) => {
      const next = moveStrip(track.get(), y, largeHeaderHeight);
      track.set(next);
      // Most scroll events don't move the strip; setting the same value would draw it again.
      if (position.get() !== -next.offset) position.set(-next.offset);
    },
    [largeHeaderHeight],
  );
  return position;
}
