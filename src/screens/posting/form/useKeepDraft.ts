import { useEffect } from 'react';
import { AppState } from 'react-native';
import { useWhenFocused } from '@/routing/useWhenFocused';
import { saveDraft } from './adDraft';
import type { AdForm } from './createAdForm';

/** Saves a new ad as the draft when people leave the form or the app, so that it isn't lost. */
export function useKeepDraft(form: AdForm) {
  useWhenFocused(() => () => saveDraft(form));
  useEffect(() => {
    const listener = AppState.addEventListener('change', () => saveDraft(form));
    return () => listener.remove();
  }, [form]);
}
