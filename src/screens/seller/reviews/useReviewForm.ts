import { useState } from 'react';
import { hasError, readErrors } from '@/api/readErrors';
import { refusalOf } from '@/api/refusalOf';
import type { ServerReply } from '@/api/replies';
import { serverMessage } from '@/api/serverMessage';
import { getFormData } from '@/common/formData';
import type { FormValues } from '@/forms/formValues';
import { useFormSave } from '@/forms/useFormSave';

type ReviewFormOptions = {
  post: (body: FormData) => PromiseLike<{ data?: ServerReply; error?: unknown }>;
  initialValues?: FormValues;
  /** Also called if people have left the form. */
  onAccepted?: () => void;
};

/** The values of a review or an answer. After it is accepted, `thanks` holds the server's message. */
export function useReviewForm({ post, initialValues = {}, onAccepted }: ReviewFormOptions) {
  const [values, setValues] = useState(initialValues);
  const [thanks, setThanks] = useState('');

  const { errors, buttonPress: send } = useFormSave<ServerReply>({
    getBody: () => getFormData(values, { action: 'Send' }),
    post: async (body) => {
      const answer = await post(body);
      const { message, errors } = answer.data ?? {};
      if (message && !readErrors(errors).length && !refusalOf(answer.data)) onAccepted?.();
      return answer;
    },
    onSaved: ({ message }) => setThanks(serverMessage(message)),
  });

  return {
    values,
    setValue: (name: string, value: unknown) => setValues((current) => ({ ...current, [name]: value })),
    isWrong: (name: string) => hasError(errors, name),
    send,
    thanks,
  };
}
