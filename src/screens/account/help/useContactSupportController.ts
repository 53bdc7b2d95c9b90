import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { type ContactSupportReply, useSendContactSupportMessageMutation } from '@/api/endpoints/help';
import type { FormSchema } from '@/api/endpoints/FormSchema';
import { getFormData } from '@/common/formData';
import { type FormValues, getInitialValues, trimFormValues } from '@/forms/formValues';
import { useImagePicker } from '@/forms/pictures/useImagePicker';
import { sendKept } from '@/forms/sendKept';
import { useFormSave } from '@/forms/useFormSave';
import { useKeptState } from '@/forms/useKeptState';
import { filePart } from '@/platform/filePart';
import { fileSize } from '@/platform/fileSize';
import { useIsLoggedIn } from '@/routing/useIsLoggedIn';
import { useAppDispatch } from '@/store/hooks';
import { openMessageOverlay } from '@/store/overlaySlice';

const MAX_SUPPORT_ATTACHMENTS = 5;
const MAX_SUPPORT_ATTACHMENT_BYTES = 3 * 1024 * 1024;

/** Whether a photo is too large to be sent; one that can't be read doesn't count. */
async function findOversize(attachments: string[]) {
  const sizes = await Promise.all(attachments.map((address) => fileSize(address).catch(() => 0)));
  return sizes.some((size) => size > MAX_SUPPORT_ATTACHMENT_BYTES);
}

/** With a file name: without one, the server doesn't take the photo for a file. */
const getAttachmentPart = (address: string) =>
  filePart(address, 'image/jpeg', address.split('/').at(-1) || 'image.jpg');

/** A message to the support team: the form and its photos. */
export function useContactSupportController(data?: FormSchema) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const [send] = useSendContactSupportMessageMutation();
  const isLoggedIn = useIsLoggedIn();
  // Stays the same if the session ends meanwhile: the message can still be sent, and then isn't kept any longer.
  const [keptAs] = useState(isLoggedIn ? 'support' : undefined);
  const [written, setWritten] = useKeptState<FormValues>(keptAs, {});
  const [attachments, setAttachments] = useState<string[]>([]);
  const [hasOversizeAttachment, setHasOversize] = useState(false);
  const [submitData, setSubmitData] = useState<ContactSupportReply>();
  /** The same attachments, up to date even before the next render. */
  const latest = useRef(attachments);

  const change = (next: string[]) => {
    latest.current = next.slice(0, MAX_SUPPORT_ATTACHMENTS);
    setAttachments(latest.current);
  };

  const { choosePicture, pending, waitForPhotos } = useImagePicker((_, address) =>
    change([...latest.current, address]),
  );
  const freePlaces = MAX_SUPPORT_ATTACHMENTS - attachments.length - pending.length;

  useEffect(() => {
    let isLatest = true;
    findOversize(attachments).then((isFound) => isLatest && setHasOversize(isFound));
    return () => {
      isLatest = false;
    };
  }, [attachments]);

  const form = useFormSave<ContactSupportReply>({
    post: (body) => dispatch(sendKept(keptAs, () => send({ body }))),
    getBody: async (values) => {
      const body = await getFormData(trimFormValues(values), { action: 'Send', encoding: 'typed' });
      const photos = await Promise.all(latest.current.map(getAttachmentPart));
      photos.forEach((photo, index) => body.append(`__upload__attachment${index}`, photo));
      return body;
    },
    showsErrors: true,
    onSaved: (reply) => {
      setSubmitData(reply);
      if (!reply.message) dispatch(openMessageOverlay({ title: t('something_went_wrong'), type: 'error' }));
    },
  });

  const setValues = (values: FormValues) => {
    form.setValues(values);
    // Without what the server has filled in, such as the e-mail address.
    const given = getInitialValues(data);
    setWritten(Object.fromEntries(Object.entries(values).filter(([name, value]) => value !== given[name])));
  };

  const sendData = async () => {
    if ((await waitForPhotos()) && !(await findOversize(latest.current))) form.buttonPress();
  };

  return {
    form: { ...form, written, setValues, buttonPress: sendData },
    attachments,
    hasOversizeAttachment,
    isAttachDisabled: freePlaces <= 0,
    openAttachmentPicker: () => choosePicture('attachment', freePlaces),
    removeAttachment: (index: number) => change(latest.current.filter((_, other) => other !== index)),
    submitData,
  };
}
