/*
 * Loads the form for one language and saves it through `useEntryForm`, which takes the entry's
 * `id` from the route itself.
 */
import { useTranslation } from 'react-i18next';
import { useGetResumeEditLanguageFormQuery, useSetResumeEditLanguageFormMutation } from '@/api/endpoints/resume';
import { FormComponent } from '@/forms/FormComponent';
import { useRouteParams } from '@/routing/useRouteParams';
import { FormPage } from '../FormPage';
import { useEntryForm } from './useEntryForm';

export default function UserResumeLanguageEditScreen() {
  const { id } = useRouteParams<'UserResumeLanguageEditScreen'>();
  const { t } = useTranslation();
  const request = useGetResumeEditLanguageFormQuery({ id });
  const [save] = useSetResumeEditLanguageFormMutation();
  // 'languages' is the resume's list in which `useEntryForm` looks for an entry whose creation got
  // no answer.
  const form = useEntryForm('languages', save);

  return (
    <FormPage request={request}>{(data) => <FormComponent {...form} data={data} buttonLabel={t('save')} />}</FormPage>
  );
}
