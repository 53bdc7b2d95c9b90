/*
 * Loads the form for the company's data, saves it, and moves on to the documents. `useFormSave`
 * ties the steps together: `getBody` encodes the values, `post` sends them, and `onSaved` opens
 * the next screen. The `source` that came with the route goes along with the request and on to
 * that screen.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import {
  useGetCompanyVerificationInformationFormQuery,
  useSetCompanyVerificationInformationFormMutation,
} from '@/api/endpoints/companyVerification';
import { getFormData } from '@/common/formData';
import { KFormComponent } from '@/forms/KFormComponent';
import { useFormSave } from '@/forms/useFormSave';
import { PageCloseButton } from '@/frames/header/PageCloseButton';
import { useOpenRoute } from '@/routing/openRoute';
import { useRouteParams } from '@/routing/useRouteParams';
import { FormPage } from '../FormPage';
import { formLook } from './formLook';

/** The company's data; its documents follow on the next screen. */
export default function UserCompanyVerificationFormScreen() {
  // The route may be opened without params, as the verification block does when it passes only a
  // title; `source` is then undefined.
  const { source } = useRouteParams<'UserCompanyVerificationFormScreen'>() ?? {};
  const { t } = useTranslation();
  const openRoute = useOpenRoute();
  const request = useGetCompanyVerificationInformationFormQuery();
  const [save] = useSetCompanyVerificationInformationFormMutation();
  const form = useFormSave({
    post: (body) => save({ params: source && { source }, body }),
    getBody: (values) => getFormData(values, { encoding: 'blank' }),
    onSaved: () => openRoute('UserCompanyVerificationDocumentsFormScreen', { source }),
  });

  // An empty view fills the left of the header, as the close button stands on the right.
  // `fieldLinks` names the legal address as the source for the operational one, with the label for
  // its checkbox.
  return (
    <FormPage
      request={request}
      back="close"
      leftHeaderComponent={<View />}
      rightComponent={<PageCloseButton />}
      {...formLook.page}
    >
      {(data) => (
        <KFormComponent
          {...form}
          {...formLook.form}
          data={data}
          buttonLabel={t('next')}
          rowStyle={styles.row}
          fieldLinks={{
            operational_address: { sourceField: 'legal_address', checkboxLabel: t('same_as_legal_address') },
          }}
        />
      )}
    </FormPage>
  );
}

const styles = StyleSheet.create({ row: { height: 'auto', marginTop: 10 } });
