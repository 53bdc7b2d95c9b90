import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { type FormErrors, readErrors } from '@/api/readErrors';
import { formRefusalOf } from '@/api/refusalOf';
import type { Outcome, ServerReply } from '@/api/replies';
import { getFormData } from '@/common/formData';
import { whenInFront } from '@/routing/whenInFront';
import { useAppDispatch } from '@/store/hooks';
import { openMessageOverlay } from '@/store/overlaySlice';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import type { FormValues } from './formValues';

type FormSaveOptions<Reply> = {
  /** Sends the body, as the trigger of a mutation does. */
  post: (body: FormData) => PromiseLike<Outcome<Reply>>;
  /**
   * Called after a success. If another screen covers the form by then, it waits until people are back. It isn't called
   * if they have left the form.
   */
  onSaved: (reply: Reply) => void;
  /** Called after each try, also after people have left: even after an error, the server may have saved the form. */
  onEnded?: () => void;
  /** Builds the request's body instead of `getFormData`, for other formats, more parts or pending uploads. */
  getBody?: (values: FormValues) => Promise<FormData>;
  /** The form lists its errors itself, until a text field gets the focus. If people have left, a message box does. */
  showsErrors?: boolean;
  /** Shown where an error has no title or text. */
  errorTexts?: { title: string; body: string };
};

/**
 * Saves a form that the server describes. What it returns goes to the form as it is:
 * `<KFormComponent {...form} data={…} buttonLabel={…} />`.
 */
export function useFormSave<Reply extends ServerReply>({
  post,
  onSaved,
  onEnded,
  getBody = getFormData,
  showsErrors,
  errorTexts,
}: FormSaveOptions<Reply>) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const values = useRef<FormValues>({});
  const isSaving = useRef(false);
  const [errors, setErrors] = useState<FormErrors>();

  const save = async () => {
    // Not twice at once, and not while the saved form is closing.
    if (isSaving.current || !navigation.isFocused()) return;
    isSaving.current = true;
    const reply = await withLoadingVeil(async () => post(await getBody(values.current)), {
      errorOf: formRefusalOf,
    });
    isSaving.current = false;
    onEnded?.();
    if (!reply) return;

    setErrors(reply.errors as FormErrors | undefined);
    const [error] = readErrors(reply.errors);
    if (error && !(showsErrors && navigation.isFocused())) {
      const title = error.title || (errorTexts?.title ?? '');
      dispatch(openMessageOverlay({ title, body: error.body || errorTexts?.body, type: 'error' }));
    }
    if (!error) whenInFront(navigation, () => onSaved(reply));
  };

  return {
    errors,
    setValues: (next: FormValues) => {
      values.current = next;
    },
    buttonPress: save,
    onFieldFocus: showsErrors ? () => setErrors(undefined) : undefined,
  };
}
