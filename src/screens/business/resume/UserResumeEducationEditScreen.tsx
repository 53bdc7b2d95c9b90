/*
 * Loads the form for one education entry and saves it through `useEntryForm`, which reads the same
 * `id` from the route.
 */
import { useTranslation } from 'react-i18next';
import { useGetResumeEditEducationFormQuery, useSetResumeEditEducationFormMutation } from '@/api/endpoints/resume';
import { FormComponent } from '@/forms/FormComponent';
import { useRouteParams } from '@/routing/useRouteParams';
import { FormPage } from '../FormPage';
import { useEntryForm } from './useEntryForm';

export default function UserResumeEducationEditScreen() {
  const { id } = useRouteParams<'UserResumeEducationEditScreen'>();
  const { t } = useTranslation();
  const request = useGetResumeEditEducationFormQuery({ id });
  const [save] = useSetResumeEditEducationFormMutation();
  // The list's name must match the entries this form creates, because `useEntryForm` looks there
  // for a new one.
  const form = useEntryForm('education', save);

  return (
    <FormPage request={request}>{(data) => <FormComponent {...form} data={data} buttonLabel={t('save')} />}</FormPage>
  );
}
