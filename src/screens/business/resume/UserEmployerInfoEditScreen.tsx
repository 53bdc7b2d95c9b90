/*
 * Loads the employer form from the server, shows it and sends it back. `FormPage` deals with the
 * request and hands over its data, while `useFormSave` supplies the props that connect
 * `FormComponent` to the `save` mutation. After a successful save the screen closes itself.
 */
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { Platform } from 'react-native';
import { useGetEmployerInfoFormQuery, useSendEmployerInfoFormMutation } from '@/api/endpoints/resume';
import { FormComponent } from '@/forms/FormComponent';
import { useFormSave } from '@/forms/useFormSave';
import { useRouteParams } from '@/routing/useRouteParams';
import { LocationSelectorBottomSheet } from '@/screens/ad/places/LocationSelectorBottomSheet';
import { useAppDispatch } from '@/store/hooks';
import { openMessageOverlay } from '@/store/overlaySlice';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { FormPage } from '../FormPage';

/** The form for the employer's data, which job offers show. */
export default function UserEmployerInfoEditScreen() {
  // The fallback allows the route to be opened without params; `updateFct` is then undefined.
  const { updateFct } = useRouteParams<'UserEmployerInfoEditScreen'>() ?? {};
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const request = useGetEmployerInfoFormQuery({});
  const [save] = useSendEmployerInfoFormMutation();
  const form = useFormSave({
    post: (body) => save({ body }),
    onEnded: updateFct,
    // The message is optional, but the screen closes either way. The overlay is opened through the
    // store, so it doesn't depend on this screen staying open.
    onSaved: ({ success_message: title }) => {
      if (title) dispatch(openMessageOverlay({ title, type: 'confirm' }));
      navigation.goBack();
    },
  });

  // The location sheet is mounted beside the page, not within the form's content.
  return (
    <>
      <FormPage
        request={request}
        backgroundColor={colors.bgPrimary}
        enableResetScrollToCoords
        extraScrollHeight={Platform.OS === 'android' ? 120 : 100}
      >
        {(data) => <FormComponent {...form} data={data} buttonLabel={t('save')} textAreaMaxHeight={300} />}
      </FormPage>
      <LocationSelectorBottomSheet />
    </>
  );
}
