/*
 * Exchanges the `hash` and `code` from the route for a new password. `outcome` steers what is
 * shown: at first the form without a navigation bar, after a failure the same form with one, after
 * a success a picture and a message. `save` sends the request, sets the outcome and then cuts the
 * navigation stack down to this screen.
 */
import { CommonActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useLazyResetPasswordVerifyQuery } from '@/api/endpoints/signIn';
import { refusalOf } from '@/api/refusalOf';
import { NavBarModalBaseView } from '@/frames/NavBarModalBaseView';
import { logEvent } from '@/platform/analytics';
import { whenInFront } from '@/routing/whenInFront';
import { useRouteParams } from '@/routing/useRouteParams';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { KInput } from '@/ui/fields/KInput';
import { themedDrawing } from '@/ui/images/themedDrawing';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { AuthForm } from '../AuthForm';
import { checkConfirmation, checkPassword, LONGEST_PASSWORD } from '../formChecks';
import Dark from './reset_password_dark.svg';
import Light from './reset_password_light.svg';
import { useForm } from '../useForm';

/**
 * Made once, outside the component: a component type created during a render would be new each
 * time, and React would mount the picture again.
 */
const DonePicture = themedDrawing(Light, Dark);
/**
 * Shared by both fields, so that the system treats the password and its repetition alike, as a new
 * password and not as a saved one to fill in.
 */
const newPassword = { textContentType: 'newPassword', autoComplete: 'new-password', autoCorrect: false } as const;

/** Takes the new password, and confirms that it was changed. */
export default function ResetPasswordScreen() {
  const { hash, code } = useRouteParams<'ResetPasswordScreen'>();
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const navigation = useNavigation();
  const [setPassword] = useLazyResetPasswordVerifyQuery();
  const [outcome, setOutcome] = useState<'done' | 'failed'>();
  const { field, submit, isDirty } = useForm(
    { password: '', newPassword: '' },
    {
      password: (text) => checkPassword(text, LONGEST_PASSWORD),
      // Gets the other values too, so the repetition is compared with the password as it stands at
      // the time of the check.
      newPassword: (text, { password }) => checkConfirmation(text, password),
    },
  );

  // The field named `newPassword` holds the repetition, hence the new name here; the server gets
  // it as `confirm_password`.
  const save = () =>
    submit(async ({ password, newPassword: confirmation }) => {
      const reply = await withLoadingVeil(() => setPassword({ code, hash, password, confirm_password: confirmation }), {
        errorOf: (answer) => refusalOf(answer, 'success'),
      });
      // After a failure the navigation bar appears, so that people can leave: the code may have expired.
      if (!reply) return setOutcome('failed');
      logEvent('reset_password_verify', { source: 'email' });
      // Set before the stack is cut. The last route object is kept with its key, so this screen
      // stays mounted and its outcome survives: three routes with `index` 2 become one with
      // `index` 0.
      setOutcome('done');
      // The code is used up, so the earlier steps are removed: Back leaves the whole stack.
      whenInFront(navigation, () =>
        navigation.dispatch(({ routes, ...stack }) =>
          CommonActions.reset({ ...stack, index: 0, routes: routes.slice(-1) }),
        ),
      );
    });

  if (outcome === 'done') {
    return (
      <NavBarModalBaseView showBack={false}>
        <View style={styles.done}>
          <DonePicture />
          <KText type="p-xl" style={[styles.message, { color: colors.text200 }]}>
            {t('password_reset_success')}
          </KText>
        </View>
      </NavBarModalBaseView>
    );
  }

  return (
    <AuthForm
      showNavbar={outcome === 'failed'}
      showBack={false}
      title={t('create_new_password')}
      buttonTitle={t('save')}
      isDisabled={!isDirty}
      onSubmit={save}
      description={
        <KText type="p-md" style={{ color: colors.text200 }}>
          {t('create_new_password_description')}
        </KText>
      }
    >
      <KInput {...field('password')} type="password" label={t('new_password')} inputProps={newPassword} />
      <KInput
        {...field('newPassword')}
        onSend={save}
        type="password"
        label={t('confirm_password')}
        inputProps={newPassword}
      />
    </AuthForm>
  );
}

const styles = StyleSheet.create({
  done: { flex: 1, marginHorizontal: 32, alignItems: 'center', justifyContent: 'center', gap: 24 },
  message: { textAlign: 'center' },
});
