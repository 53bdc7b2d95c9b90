import { useEffect } from 'react';
import { AppState } from 'react-native';
import { useWhenFocused } from '@/routing/useWhenFocused';
import { saveDraft } from './adDraft';
import type { AdForm } from './createAdForm';

/** The ids of the forms whose ads are posted. Such a form may still be open, but its ad isn't saved again. */
export const postedForms = new Set<number>();

/** Saves a new ad as the draft when people leave the form or the app, so that it isn't lost. */
export function useKeepDraft(form: AdForm) {
  useWhenFocused(() => () => keep(form));
  useEffect(() => {
    const listener = AppState.addEventListener('change', () => keep(form));
    return () => listener.remove();
  }, [form]);
}

function keep(form: AdForm) {
  if (!postedForms.has(form.get().id)) saveDraft(form);
}
