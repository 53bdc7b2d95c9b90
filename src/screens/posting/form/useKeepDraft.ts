import { useEffect } from 'react';
import { AppState } from 'react-native';
import { saveDraft } from './adDraft';
import type { AdForm } from './createAdForm';

/** Saves a new ad as the draft when the app goes to the background or the form closes, so that it isn't lost. */
export function useKeepDraft(form: AdForm) {
  useEffect(() => {
    const listener = AppState.addEventListener('change', () => saveDraft(form));
    return () => {
      listener.remove();
      saveDraft(form);
    };
  }, [form]);
}
