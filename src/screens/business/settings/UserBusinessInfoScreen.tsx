/*
 * Loads and saves the form with a business's information. The query's data reaches FormComponent
 * through FormPage, and useBusinessForm turns the values into a posted body and goes back once
 * they are saved.
 */
import { useTranslation } from 'react-i18next';
import { useGetBusinessInfoFormQuery, useSetBusinessInfoFormMutation } from '@/api/endpoints/business';
import { FormComponent } from '@/forms/FormComponent';
import { LocationSelectorBottomSheet } from '@/screens/ad/places/LocationSelectorBottomSheet';
import { FormPage } from '../FormPage';
import { useBusinessForm } from './useBusinessForm';

/** What a business does, since when, and where. */
export default function UserBusinessInfoScreen() {
  const { t } = useTranslation();
  const request = useGetBusinessInfoFormQuery();
  const [save] = useSetBusinessInfoFormMutation();
  const form = useBusinessForm((body) => save({ body }), 'plain');

  // The location sheet sits beside FormPage, so it is mounted whatever state the request is in.
  return (
    <>
      <FormPage request={request}>
        {(data) => <FormComponent {...form} data={data} buttonLabel={t('save')} useLegacyApiForMap />}
      </FormPage>
      <LocationSelectorBottomSheet />
    </>
  );
}
