import { useIsFocused } from '@react-navigation/native';
import { useReturnToForeground } from '@/frames/useReturnToForeground';
import { useWhenFocused } from '@/routing/useWhenFocused';
import type { AdForm } from '../createAdForm';
import { reloadContacts } from './reloadContacts';

/** Reloads the contacts when people come back to the form: they may have changed a number elsewhere. */
export function useLatestContacts(form: AdForm) {
  const isFocused = useIsFocused();

  useWhenFocused(() => reloadContacts(form));
  useReturnToForeground(() => {
    if (isFocused) reloadContacts(form);
  });
}
