import { useIsFocused } from '@react-navigation/native';
import { useReturnToForeground } from '@/frames/useReturnToForeground';
import { useWhenFocused } from '@/routing/useWhenFocused';
import type { AdForm } from '../createAdForm';
import { readContacts } from './readContacts';

/** Whoever comes back to the form may have changed a number meanwhile, here or on another phone. */
export function useLatestContacts(form: AdForm) {
  const isFocused = useIsFocused();

  useWhenFocused(() => readContacts(form));
  useReturnToForeground(() => {
    if (isFocused) readContacts(form);
  });
}
