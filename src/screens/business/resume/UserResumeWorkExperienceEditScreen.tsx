/*
 * Loads the form for one job and saves it through `useEntryForm`, which reads the route's `id`
 * again to choose between creating and changing.
 */
import { useTranslation } from 'react-i18next';
import { Platform } from 'react-native';
import {
  useGetResumeEditWorkExperienceFormQuery,
  useSetResumeEditWorkExperienceFormMutation,
} from '@/api/endpoints/resume';
import { FormComponent } from '@/forms/FormComponent';
import { useRouteParams } from '@/routing/useRouteParams';
import { FormPage } from '../FormPage';
import { useEntryForm } from './useEntryForm';

export default function UserResumeWorkExperienceEditScreen() {
  const { id } = useRouteParams<'UserResumeWorkExperienceEditScreen'>();
  const { t } = useTranslation();
  const request = useGetResumeEditWorkExperienceFormQuery({ id });
  const [save] = useSetResumeEditWorkExperienceFormMutation();
  // Jobs are kept under 'jobs' in the resume; with another name, a job created without an answer
  // wouldn't be found and could be created twice.
  const form = useEntryForm('jobs', save);

  return (
    <FormPage request={request} extraScrollHeight={Platform.OS === 'android' ? 170 : 120}>
      {(data) => <FormComponent {...form} data={data} buttonLabel={t('save')} textAreaScrollEnabled={false} />}
    </FormPage>
  );
}
