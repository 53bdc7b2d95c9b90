import { useNavigation } from '@react-navigation/native';
import { useEffectEvent, useLayoutEffect } from 'react';
import { addBackListener } from '@/platform/backButton';

/**
 * Handles the hardware back button while the screen is in front. `onBack` returns whether it has handled the press; the
 * one that was mounted last is called first.
 */
export function useBackButton(onBack: () => boolean) {
  const navigation = useNavigation();
  const answer = useEffectEvent(() => navigation.isFocused() && onBack());

  // Not a plain effect: that runs a moment after the page shows, when a press would still go to the one before.
  useLayoutEffect(() => addBackListener(() => answer()), []);
}
