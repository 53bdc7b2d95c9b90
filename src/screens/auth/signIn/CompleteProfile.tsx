/*
 * Finishes a registration: sends the name and the password with the `hash` from the route, then
 * replaces the whole navigation state with the login screen, where the login is already filled in.
 * The token in the reply only shows that the registration worked; people still sign in themselves.
 * After a failure the form stays, with its entries.
 */
import { CommonActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useLazyRegisterSetUserInfoQuery } from '@/api/endpoints/signIn';
import { logEvent } from '@/platform/analytics';
import { useRouteParams } from '@/routing/useRouteParams';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { KInput } from '@/ui/fields/KInput';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { AuthForm } from '../AuthForm';
import { checkConfirmation, checkName, checkPassword } from '../formChecks';
import { useForm } from '../useForm';

/**
 * Unlike its namesake on the password reset screen, this gives iOS `oneTimeCode` as the content
 * type, so the two objects can't simply be merged.
 */
const newPassword = { textContentType: 'oneTimeCode', autoComplete: 'new-password', autoCorrect: false } as const;

/** The last step of a new account: asks for a name and a password, with which people then sign in. */
export default function CompleteProfile() {
  const { hash, phone, login } = useRouteParams<'CompleteProfile'>();
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const navigation = useNavigation();
  const [setUserInfo] = useLazyRegisterSetUserInfoQuery();
  // Isn't set back to `false`: once the navigation bar has appeared, it also stays during further
  // attempts.
  const [hasFailed, setHasFailed] = useState(false);
  const { field, submit, isDirty } = useForm(
    { name: '', password: '', confirmPassword: '' },
    {
      name: checkName,
      // Wrapped so that only the text reaches `checkPassword`: a check gets the form's values as
      // its second argument, where `checkPassword` takes the greatest length.
      password: (text) => checkPassword(text),
      confirmPassword: (text, { password }) => checkConfirmation(text, password),
    },
    { keepsOtherErrors: true },
  );

  const register = () =>
    submit(async ({ name, password }) => {
      // The repeated password isn't sent; it only serves the check in the form.
      const reply = await withLoadingVeil(() => setUserInfo({ hash, name, password }));
      // After a failure the navigation bar appears, so that people can leave: the code may have expired.
      if (!reply?.userToken) return setHasFailed(true);
      logEvent('register_step_3', { login: phone });
      // Also works if people have gone back to an earlier step.
      navigation.dispatch(CommonActions.reset({ index: 0, routes: [{ name: 'LoginScreen', params: { login } }] }));
    });

  return (
    <AuthForm
      showNavbar={hasFailed}
      showBack={false}
      title={t('create_password')}
      titleType="h-3xl"
      buttonTitle={t('register')}
      isDisabled={!isDirty}
      onSubmit={register}
      description={
        <KText type="p-md" style={{ color: colors.text100 }}>
          {t('complete_registration_info')}
        </KText>
      }
    >
      <KInput {...field('name')} label={t('first_last_name')} inputProps={{ autoComplete: 'name' }} />
      <KInput {...field('password')} type="password" label={t('password')} inputProps={newPassword} />
      <KInput
        {...field('confirmPassword')}
        onSend={register}
        type="password"
        label={t('confirm_password')}
        inputProps={newPassword}
      />
    </AuthForm>
  );
}
