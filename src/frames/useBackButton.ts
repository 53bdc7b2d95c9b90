import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { addBackListener } from '@/platform/backButton';

/**
 * Answers the hardware back button while the screen is the one in front; the handler says whether it took the press.
 * The handler that was mounted last is asked first.
 */
export function useBackButton(onBack: () => boolean) {
  const navigation = useNavigation();
  const answer = useEffectEvent(() => navigation.isFocused() && onBack());

  useEffect(() => addBackListener(() => answer()), []);
}
