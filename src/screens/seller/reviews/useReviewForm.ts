/*
 * Holds the values typed into a review or an answer and sends them. The returned `send` goes
 * through `useFormSave`, which gets a body built from the current values and passes it to the
 * caller's `post` by way of `sendKept`. The server's message then ends up in `thanks`, and errors
 * are looked up by field name.
 */
import { useState } from 'react';
import { hasError } from '@/api/readErrors';
import { isAccepted } from '@/api/refusalOf';
import type { Outcome, ServerReply } from '@/api/replies';
import { serverMessage } from '@/api/serverMessage';
import { getFormData } from '@/common/formData';
import type { FormValues } from '@/forms/formValues';
import { sendKept } from '@/forms/sendKept';
import { useFormSave } from '@/forms/useFormSave';
import { useKeptState } from '@/forms/useKeptState';
import { useAppDispatch } from '@/store/hooks';

type ReviewFormOptions = {
  post: (body: FormData) => PromiseLike<Outcome<ServerReply>>;
  /** Names the review for `useKeptState`. */
  keptAs?: string;
  initialValues?: FormValues;
  /** Also called if people have left the form. */
  onAccepted?: () => void;
};

/** The values of a review or an answer. After it is accepted, `thanks` holds the server's message. */
export function useReviewForm({ post, keptAs, initialValues = {}, onAccepted }: ReviewFormOptions) {
  const dispatch = useAppDispatch();
  const [values, setValues] = useKeptState<FormValues>(keptAs, initialValues);
  const [thanks, setThanks] = useState('');

  const { errors, buttonPress: send } = useFormSave<ServerReply>({
    getBody: () => getFormData(values, { action: 'Send' }),
    post: async (body) => {
      const answer = await dispatch(sendKept(keptAs, () => post(body)));
      // Runs as part of the request and not in `onSaved`, so it needs nothing but an accepted
      // answer.
      if (isAccepted(answer.data)) onAccepted?.();
      return answer;
    },
    onSaved: ({ message }) => setThanks(serverMessage(message)),
  });

  return {
    values,
    // Builds on the newest values, not on those of the last render, so two fields set in a row
    // both stay.
    setValue: (name: string, value: unknown) => setValues((current) => ({ ...current, [name]: value })),
    isWrong: (name: string) => hasError(errors, name),
    send,
    thanks,
  };
}
