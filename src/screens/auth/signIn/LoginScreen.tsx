/*
 * Signs people in with a login and a password, and shows the code field instead of the form once
 * `useLogin` reports a challenge. Both steps live in one screen, so `startOver` leads back without
 * any navigation.
 */
import { useTranslation } from 'react-i18next';
import { NavBarModalBaseView } from '@/frames/NavBarModalBaseView';
import { useRouteParams } from '@/routing/useRouteParams';
import { useWhenFocused } from '@/routing/useWhenFocused';
import { KInput } from '@/ui/fields/KInput';
import { loginBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { AuthForm } from '../AuthForm';
import { checkLogin, checkPassword } from '../formChecks';
import { LoginField } from '../LoginField';
import { ForgotButton } from './ForgotButton';
import { SecondFactorForm } from './SecondFactorForm';
import { useForm } from '../useForm';
import { useLogin } from './useLogin';

export default function LoginScreen() {
  const { t } = useTranslation();
  // Without params, or without a login in them, the field starts empty.
  const { login = '' } = useRouteParams<'LoginScreen'>() ?? {};
  const { challenge, startOver, enterPassword, enterCode } = useLogin();
  const { field, submit, isDirty } = useForm(
    { login, password: '' },
    { login: checkLogin, password: (text) => checkPassword(text) },
  );

  // A sheet that is still open would cover the form and ask again for a choice already made.
  useWhenFocused(() => loginBottomSheetRef.current?.close());

  const logIn = () => submit((entered) => enterPassword(entered.login, entered.password));

  // This branch comes after all hooks, since React needs the same hooks in each render, with or
  // without a challenge.
  if (challenge) {
    return (
      <NavBarModalBaseView>
        <SecondFactorForm info={challenge.info} enterCode={enterCode} onStartOver={startOver} />
      </NavBarModalBaseView>
    );
  }

  return (
    <AuthForm title={t('login')} buttonTitle={t('login')} isDisabled={!isDirty} onSubmit={logIn}>
      <LoginField {...field('login')} />
      <KInput
        {...field('password')}
        onSend={logIn}
        type="password"
        label={t('password')}
        inputProps={{ textContentType: 'password', autoComplete: 'current-password' }}
      />
      <ForgotButton />
    </AuthForm>
  );
}
