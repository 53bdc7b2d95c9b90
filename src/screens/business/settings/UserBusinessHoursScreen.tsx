/*
 * Shows the form for a business's hours with values from the server. useBusinessForm encodes and
 * posts them, then returns to the previous screen.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useGetBusinessHoursFormQuery, useSetBusinessHoursFormMutation } from '@/api/endpoints/business';
import { KFormComponent } from '@/forms/KFormComponent';
import { FormPage } from '../FormPage';
import { useBusinessForm } from './useBusinessForm';

export default function UserBusinessHoursScreen() {
  const { t } = useTranslation();
  const request = useGetBusinessHoursFormQuery();
  const [save] = useSetBusinessHoursFormMutation();
  // Unlike the other forms, this one uses the 'typed' encoding and passes its own translated texts
  // for a failed save.
  const form = useBusinessForm((body) => save({ body }), 'typed', {
    errorTexts: { title: t('error'), body: t('something_went_wrong') },
  });

  return (
    <FormPage request={request}>
      {(data) => <KFormComponent {...form} data={data} buttonLabel={t('save')} formWrapperStyle={styles.form} />}
    </FormPage>
  );
}

const styles = StyleSheet.create({ form: { gap: 26, paddingTop: 20 } });
