/*
 * Edits the public page of a business in a form that the server describes. FormPage hands the
 * loaded data to KFormComponent, and the props from useBusinessForm post the values and leave the
 * screen after a save.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useGetBusinessPageFormQuery, useSetBusinessPageFormMutation } from '@/api/endpoints/business';
import { KFormComponent } from '@/forms/KFormComponent';
import { LocationSelectorBottomSheet } from '@/screens/ad/places/LocationSelectorBottomSheet';
import { FormPage } from '../FormPage';
import { useBusinessForm } from './useBusinessForm';

/** Logo, cover and texts of a business. */
export default function UserBusinessPageScreen() {
  const { t } = useTranslation();
  const request = useGetBusinessPageFormQuery();
  const [save] = useSetBusinessPageFormMutation();
  // This form has an encoding of its own, 'page'. Swapping it for 'plain' or 'typed' would change
  // the option that getFormData gets for the body.
  const form = useBusinessForm((body) => save({ body }), 'page');

  return (
    <>
      <FormPage request={request}>
        {(data) => (
          <KFormComponent
            {...form}
            data={data}
            buttonLabel={t('save')}
            useLegacyApiForMap
            showDescriptionBelow
            isImageRemovalEnabled
            formWrapperStyle={styles.form}
          />
        )}
      </FormPage>
      <LocationSelectorBottomSheet />
    </>
  );
}

const styles = StyleSheet.create({ form: { gap: 20, paddingTop: 12 } });
