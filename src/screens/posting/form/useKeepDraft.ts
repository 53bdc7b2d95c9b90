import { useEffect } from 'react';
import { AppState } from 'react-native';
import { saveDraft } from './adDraft';
import type { AdForm } from './createAdForm';

/** A new ad isn't lost when the app goes to the background, or when something closes the form. */
export function useKeepDraft(form: AdForm) {
  useEffect(() => {
    const listener = AppState.addEventListener('change', () => saveDraft(form));
    return () => {
      listener.remove();
      saveDraft(form);
    };
  }, [form]);
}
