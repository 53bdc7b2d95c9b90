/*
 * Loads the documents form and sends it once its photos have been uploaded. Each change goes to
 * the form's state and to `uploads`, which starts uploading in the background. On submit, `settle`
 * waits for those uploads and swaps the photos for the server's names, and only then is the body
 * built and posted. A successful save opens the success screen with the texts from the reply.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import {
  useGetCompanyVerificationDocumentsFormQuery,
  useSetCompanyVerificationDocumentsFormMutation,
} from '@/api/endpoints/companyVerification';
import { getFormData } from '@/common/formData';
import type { FormValues } from '@/forms/formValues';
import { KFormComponent } from '@/forms/KFormComponent';
import { useFormSave } from '@/forms/useFormSave';
import { useOpenRoute } from '@/routing/openRoute';
import { useRouteParams } from '@/routing/useRouteParams';
import { FormPage } from '../FormPage';
import { createDocumentUploads } from './documentUploads';
import { formLook } from './formLook';
import { uploadDocument } from './uploadDocument';

/** The company's documents: photos, each uploaded as soon as it is picked. */
export default function UserCompanyVerificationDocumentsFormScreen() {
  const { source } = useRouteParams<'UserCompanyVerificationDocumentsFormScreen'>() ?? {};
  const { t } = useTranslation();
  const openRoute = useOpenRoute();
  const request = useGetCompanyVerificationDocumentsFormQuery();
  const [save] = useSetCompanyVerificationDocumentsFormMutation();
  // The initializer runs once, so the same uploads last for the life of the screen. Creating them
  // on each render would forget the names already received and the uploads still running.
  const [uploads] = useState(() => createDocumentUploads(uploadDocument));
  const settle = (values: FormValues) =>
    uploads.settle(values).catch((failure: { reply?: unknown }) => {
      // Without a reply that says what is wrong, people learn at least that it is about their photos.
      throw failure.reply
        ? failure
        : { reply: { error_msg: `${t('photos_not_uploaded')}\n\n${t('photos_not_uploaded_info')}` } };
    });
  const form = useFormSave({
    // Without a `source` the params are undefined, so no empty `source` is passed on.
    post: (body) => save({ params: source && { source }, body }),
    // The order matters: encoding the values before `settle` has finished would send the photos'
    // local addresses instead of the server's names.
    getBody: async (values) => getFormData(await settle(values), { encoding: 'blank' }),
    onSaved: ({ title, message, business_message: businessMessage }) =>
      openRoute('UserCompanyVerificationSuccessScreen', { title, message, businessMessage }),
  });

  // Takes the place of `form.setValues` in the form below, so it must come after `{...form}`
  // there; otherwise no upload would start before the form is sent.
  const setValues = (values: FormValues) => {
    form.setValues(values);
    uploads.report(values);
  };

  return (
    <FormPage request={request} {...formLook.page}>
      {(data) => (
        <KFormComponent
          {...form}
          {...formLook.form}
          data={data}
          setValues={setValues}
          buttonLabel={t('submit')}
          showDescriptionBelow
        />
      )}
    </FormPage>
  );
}
