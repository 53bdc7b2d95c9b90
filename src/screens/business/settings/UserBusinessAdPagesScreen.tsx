/*
 * Loads a form from the server, draws it and posts the changed values back. FormPage passes the
 * query's data to KFormComponent, while useBusinessForm supplies the props for saving and goes
 * back after a save.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useGetBusinessAdPagesFormQuery, useSetBusinessAdPagesFormMutation } from '@/api/endpoints/business';
import { KFormComponent } from '@/forms/KFormComponent';
import { FormPage } from '../FormPage';
import { useBusinessForm } from './useBusinessForm';

/** How the ads of a business are shown. */
export default function UserBusinessAdPagesScreen() {
  const { t } = useTranslation();
  const request = useGetBusinessAdPagesFormQuery();
  const [save] = useSetBusinessAdPagesFormMutation();
  // The 'plain' encoding goes to getFormData, which builds the body before save gets it.
  const form = useBusinessForm((body) => save({ body }), 'plain');

  return (
    <FormPage request={request}>
      {(data) => (
        <KFormComponent
          {...form}
          data={data}
          buttonLabel={t('save')}
          titleComponentStyle={styles.title}
          formWrapperStyle={styles.form}
        />
      )}
    </FormPage>
  );
}

const styles = StyleSheet.create({ title: { marginTop: 12 }, form: { gap: 12 } });
