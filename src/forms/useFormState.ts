import { createRef, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, type TextInput } from 'react-native';
import { FormRowType, type FormRow, type FormSchema } from '@/api/endpoints/FormSchema';
import { type FormValues, getInitialValues, readSections, trimFormValues } from './formValues';
import { newPick, useImagePicker } from './pictures/useImagePicker';

/** What `FormComponent` and `KFormComponent` get from their screen; `useFormSave` returns the two functions. */
export type FormProps = {
  /** A changed form definition resets the form; an equal one, from a redraw or a new request, doesn't. */
  data?: FormSchema;
  /** What people had written before, in place of the values in `data`. */
  written?: FormValues;
  /** Receives all values: once at the start, and after every change. */
  setValues: (values: FormValues) => void;
  /** The label of the button, and what sends the form. If either is missing, there is no button. */
  buttonLabel?: string;
  buttonPress?: () => void;
  /** Addresses are searched for, and shown, with their building. */
  useLegacyApiForMap?: boolean;
};

const TEXTS: string[] = [FormRowType.Text, FormRowType.Email, FormRowType.Password];

/** The values of a form, what changes them, and its button. */
export function useFormState(
  { data, written, setValues, buttonPress, useLegacyApiForMap }: FormProps,
  { isOlder }: { isOlder?: boolean } = {},
) {
  const definition = JSON.stringify([data, useLegacyApiForMap]);
  const begin = () => {
    const sections = readSections(data, { isOlder });
    const rows = sections.flatMap((section) => section.rows);
    const saved = getInitialValues(data, { isOlder, useLegacyApiForMap });
    return {
      definition,
      sections,
      values: { ...saved, ...written },
      /** The values that the server holds, without pictures that were deleted since. */
      saved,
      imageCacheKey: Date.now(),
      // Only a form of nothing but text fields can be filled and sent from the keyboard.
      inputs: rows.every(({ type }) => TEXTS.includes(type))
        ? rows.map(({ name }) => ({ name, ref: createRef<TextInput>() }))
        : [],
    };
  };
  const [form, setForm] = useState(begin);
  if (form.definition !== definition) setForm(begin());

  // Holds the newest values also between two redraws: a password manager fills several rows at once.
  const latest = useRef<FormValues>({});
  const report = (values: FormValues) => {
    latest.current = values;
    setValues(isOlder ? trimFormValues(values) : values);
  };

  const reportStart = useEffectEvent(() => {
    if (!isOlder) report({});
  });
  const reportDefinition = useEffectEvent(() => {
    if (data) report(form.values);
  });
  useEffect(() => reportStart(), []);
  useEffect(() => reportDefinition(), [definition]);

  /** The number of the last choice in each row. Later choices have higher numbers. */
  const choices = useRef<Record<string, number>>({});

  const setFormValues = (key: string, value: unknown, choice = newPick()) => {
    // A photo may arrive after people have chosen another one, or deleted it.
    if (choice < choices.current[key]) return;
    choices.current[key] = choice;
    const values = { ...latest.current, [key]: value };
    report(values);
    setForm((held) => ({ ...held, values }));
  };

  /** Deleting a newly chosen picture brings back the saved one. */
  const deletePicture = (name: string) => {
    const left = latest.current[name] === form.saved[name] ? '' : (form.saved[name] ?? '');
    setForm((held) => ({ ...held, saved: { ...held.saved, [name]: left } }));
    setFormValues(name, left);
  };

  const { choosePicture, pending, waitForPhotos } = useImagePicker(setFormValues);

  const submit = async () => {
    Keyboard.dismiss();
    if (await waitForPhotos()) buttonPress?.();
  };

  return {
    sections: form.sections,
    formValues: form.values,
    setFormValues,
    imageCacheKey: form.imageCacheKey,
    choosePicture,
    deletePicture,
    /** Whether a photo for this row is under way. */
    isPicking: (name: string) => pending.includes(name),
    submit,
    /** Where the keyboard's return key leads from a row. */
    getReturnKeyProps: ({ name }: FormRow) => {
      const index = form.inputs.findIndex((input) => input.name === name);
      if (index < 0) return {};
      const next = form.inputs[index + 1]?.ref;
      return { ref: form.inputs[index].ref, next, onSend: next || !buttonPress ? undefined : submit };
    },
  };
}
