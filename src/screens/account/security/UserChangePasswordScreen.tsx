/*
 * Shows the password form that the server describes and sends the filled values back. The query's
 * reply is read by the same function for drawing and for sending, so both work with the same
 * fields. Saving is left to the shared form hook, whose result is spread into the form component.
 * After success the screen goes back and shows the server's message, if there is one.
 */
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useGetChangePasswordFormQuery, useUpdateGetChangePasswordFormMutation } from '@/api/endpoints/user';
import { serverMessage } from '@/api/serverMessage';
import { getFormData } from '@/common/formData';
import { KFormComponent } from '@/forms/KFormComponent';
import { useFormSave } from '@/forms/useFormSave';
import { Loading } from '@/frames/Loading';
import { NavBarKeyboardAwareScrollView } from '@/frames/NavBarKeyboardAwareScrollView';
import { RequestPage } from '@/frames/RequestPage';
import { useAppDispatch } from '@/store/hooks';
import { openMessageOverlay } from '@/store/overlaySlice';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { readPasswordForm, trimNewPassword } from './readPasswordForm';

export default function UserChangePasswordScreen() {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const request = useGetChangePasswordFormQuery();
  const [send] = useUpdateGetChangePasswordFormMutation();
  const form = useFormSave({
    post: (body) => send({ body }),
    // Runs when the form is sent, so it reads the reply as it is at that time, or an empty object
    // if there is none. The values go through trimNewPassword before they are encoded; what is
    // sent can therefore differ from what was typed.
    getBody: (values) =>
      getFormData(trimNewPassword(readPasswordForm(request.data ?? {}), values), { encoding: 'plain' }),
    showsErrors: true,
    // The message is opened through the store and not drawn by this screen, so it can appear after
    // the screen has been left. When the server gives no text, going back is the only sign of
    // success.
    onSaved: ({ success_message: message }) => {
      navigation.goBack();
      const title = serverMessage(message);
      if (title) dispatch(openMessageOverlay({ title, type: 'confirm' }));
    },
  });

  // A reply without sections, or with an empty section order, shows the loading view instead of a
  // form with nothing but a button. One section is enough for the form to be drawn.
  return (
    <RequestPage
      request={request}
      backgroundColor={colors.bgSecondary}
      noticeOf={(reply) => !readPasswordForm(reply)._sectionOrder?.length && <Loading />}
    >
      {(reply) => (
        <NavBarKeyboardAwareScrollView
          backgroundColor={colors.bgSecondary}
          navBarTitleType="h-2xl"
          keyboardShouldPersistTaps="handled"
        >
          <KFormComponent
            {...form}
            data={readPasswordForm(reply)}
            buttonLabel={t('change_pwd')}
            showSectionErrors
            rowStyle={styles.row}
            formWrapperStyle={styles.sections}
            submitButtonContainerStyle={styles.button}
          />
        </NavBarKeyboardAwareScrollView>
      )}
    </RequestPage>
  );
}

const styles = StyleSheet.create({
  sections: { gap: 20, paddingTop: 20 },
  // The height is fixed; with a larger font size, the text needs all of it.
  row: { height: 64, paddingVertical: 0 },
  button: { marginTop: 80, marginHorizontal: 20 },
});
