import { useRef, useState } from 'react';

/** The message for a value that breaks a rule, as a key of the texts. */
export type Check<Values> = (value: string, values: Values) => string | undefined;
export type Checks<Values> = { [Field in keyof Values]: Check<Values> };

type Options = {
  /** Emptying a field takes away its own message alone, not those of the other fields. */
  keepsOtherErrors?: boolean;
};

/**
 * Text fields that are checked when the form is submitted, and from then on as they change. A field that is emptied
 * makes a fresh start: nothing can be submitted until something is typed again.
 */
export function useForm<Values extends Record<string, string>>(
  initial: Values,
  checks: Checks<Values>,
  { keepsOtherErrors }: Options = {},
) {
  type Field = keyof Values;
  type Errors = Partial<Record<Field, string>>;
  const [values, setValues] = useState(initial);
  const [errors, setErrors] = useState<Errors>({});
  const [isDirty, setIsDirty] = useState(false);
  const [wasSubmitted, setWasSubmitted] = useState(false);
  const isRunning = useRef(false);

  const reset = (next: Values) => {
    setValues(next);
    setErrors({});
    setIsDirty(false);
    setWasSubmitted(false);
  };

  const change = (field: Field, text: string) => {
    const next = { ...values, [field]: text };
    if (!text) {
      reset(next);
      if (keepsOtherErrors) setErrors({ ...errors, [field]: undefined });
      return;
    }
    setValues(next);
    setIsDirty(true);
    setErrors({ ...errors, [field]: wasSubmitted ? checks[field](text, next) : undefined });
  };

  return {
    values,
    isDirty,
    reset,
    /** What an input needs to show a field. */
    field: (name: Field) => ({
      value: values[name],
      error: !!errors[name],
      errorMessage: errors[name],
      onChangeText: (text: string) => change(name, text),
    }),
    /** Runs the action if all fields are right; a second press while it runs does nothing. */
    submit: (action: (values: Values) => unknown) => {
      if (isRunning.current) return;
      const found = Object.fromEntries(
        Object.keys(checks).map((name) => [name, checks[name](values[name], values)]),
      ) as Errors;
      setWasSubmitted(true);
      setErrors(found);
      if (Object.values(found).some(Boolean)) return;
      isRunning.current = true;
      void Promise.resolve(action(values)).finally(() => {
        isRunning.current = false;
      });
    },
  };
}
