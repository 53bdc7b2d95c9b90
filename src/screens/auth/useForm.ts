import { createRef, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { TextInput } from 'react-native';

/** Returns the translation key of the error message, or undefined for a valid value. */
type Check<Values> = (value: string, values: Values) => string | undefined;

type Form<Values> = {
  values: Values;
  errors: Partial<Record<keyof Values, string>>;
  isDirty: boolean;
  wasSubmitted: boolean;
};

type Options = {
  /** Emptying a field removes only its own error; by default it removes all. */
  keepsOtherErrors?: boolean;
};

/** Phone keyboards put a space behind a completed word, and so behind an e-mail address or a password. */
const trimAll = <Values extends Record<string, string>>(values: Values) =>
  Object.fromEntries(Object.entries(values).map(([name, text]) => [name, text.trim()])) as Values;

const startWith = <Values>(values: Values): Form<Values> => ({
  values,
  errors: {},
  isDirty: false,
  wasSubmitted: false,
});

/**
 * Text fields that are checked on submit, and from then on at each change. Emptying a field resets that: `isDirty` is
 * false until something is typed, and forms disable their button meanwhile. Checks and actions get trimmed values; the
 * fields keep what was typed.
 */
export function useForm<Values extends Record<string, string>>(
  initial: Values,
  checks: { [Field in keyof Values]: Check<Values> },
  { keepsOtherErrors }: Options = {},
) {
  const { t } = useTranslation();
  const [{ values, errors, isDirty }, setForm] = useState(() => startWith(initial));
  const isRunning = useRef(false);
  const [inputs] = useState(() => Object.keys(initial).map((name) => ({ name, ref: createRef<TextInput>() })));

  // Uses the latest state, as a password manager fills several fields before the next render.
  const change = (field: keyof Values, text: string) =>
    setForm((last) => {
      const next = { ...last.values, [field]: text };
      const otherErrors = { ...last.errors, [field]: undefined };
      if (!text) return { ...startWith(next), errors: keepsOtherErrors ? otherErrors : {} };
      const texts = trimAll(next);
      const error = last.wasSubmitted ? checks[field](texts[field], texts) : undefined;
      return { ...last, values: next, isDirty: true, errors: { ...otherErrors, [field]: error } };
    });

  return {
    isDirty,
    reset: (next: Values) => setForm(startWith(next)),
    /** The props of a field's input; `next` is the input after it. */
    field: (name: keyof Values) => {
      const error = errors[name];
      const index = inputs.findIndex((input) => input.name === name);
      return {
        ref: inputs[index].ref,
        next: inputs[index + 1]?.ref,
        value: values[name],
        error: !!error,
        errorMessage: error && t(error),
        onChangeText: (text: string) => change(name, text),
      };
    },
    /** Runs the action if all fields are valid; a second press while it runs does nothing. */
    submit: (action: (values: Values, asTyped: Values) => unknown) => {
      if (isRunning.current) return;
      const texts = trimAll(values);
      const found: Form<Values>['errors'] = {};
      for (const name in checks) found[name] = checks[name](texts[name], texts);
      setForm((last) => ({ ...last, errors: found, wasSubmitted: true }));
      if (Object.values(found).some(Boolean)) return;
      isRunning.current = true;
      void Promise.resolve(action(texts, values)).finally(() => {
        isRunning.current = false;
      });
    },
  };
}
