import { createContext, useContext, useSyncExternalStore } from 'react';
import type { AdForm, AdFormState } from './createAdForm';

export const AdFormContext = createContext<AdForm | undefined>(undefined);

/** The form around a row. */
export function useAdForm() {
  const form = useContext(AdFormContext);
  if (!form) throw new Error('Rows of the ad form stand inside one');
  return form;
}

/** A part of the form's state; the row redraws only when that part changes. */
export function useAdFormState<Part>(select: (state: AdFormState) => Part) {
  const form = useAdForm();
  return useSyncExternalStore(form.subscribe, () => select(form.get()));
}

export const useFormValue = (name: string) => useAdFormState(({ values }) => values[name]);
export const useIsRefused = (name: string) => useAdFormState(({ refused }) => refused.includes(name));
