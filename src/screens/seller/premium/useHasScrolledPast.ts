import { useState } from 'react';
import { useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useNavBar } from '@/frames/useNavBar';

/** Whether the content has scrolled further than `offset`. Renders only when that changes. */
export function useHasScrolledPast(offset: number) {
  const { scrollYShared } = useNavBar();
  const [isPast, setIsPast] = useState(() => scrollYShared.get() > offset);

  useAnimatedReaction(
    () => scrollYShared.get() > offset,
    (now, before) => {
      if (now !== before) scheduleOnRN(setIsPast, now);
    },
  );

  return isPast;
}
