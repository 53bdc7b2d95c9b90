/*
 * Loads the form for the personal data and saves it, with a sheet for choosing a location mounted
 * beside the page.
 */
import { useTranslation } from 'react-i18next';
import {
  useGetResumeEditPersonalInfoFormQuery,
  useSetResumeEditPersonalInfoFormMutation,
} from '@/api/endpoints/resume';
import { FormComponent } from '@/forms/FormComponent';
import { useRouteParams } from '@/routing/useRouteParams';
import { LocationSelectorBottomSheet } from '@/screens/ad/places/LocationSelectorBottomSheet';
import { FormPage } from '../FormPage';
import { useResumeForm } from './useResumeForm';

export default function UserResumePersonalInfoEditScreen() {
  const { id } = useRouteParams<'UserResumePersonalInfoEditScreen'>();
  const { t } = useTranslation();
  const request = useGetResumeEditPersonalInfoFormQuery({ id });
  const [save] = useSetResumeEditPersonalInfoFormMutation();
  // This uses `useResumeForm` directly: personal data isn't a list entry, so a repeated save can't
  // add a second one and needs no check by `useEntryForm`.
  const form = useResumeForm((body) => save({ body }));

  return (
    <>
      <FormPage request={request}>{(data) => <FormComponent {...form} data={data} buttonLabel={t('save')} />}</FormPage>
      <LocationSelectorBottomSheet />
    </>
  );
}
