/*
 * Has a code sent to an email address or a phone number and hands over to `PhoneVerification`. One
 * field takes both kinds of login, and an at sign decides which one it is. The `hash` from the
 * reply travels on in the route params, together with the login.
 */
import { useTranslation } from 'react-i18next';
import { useLazyResetPasswordSendCodeQuery } from '@/api/endpoints/signIn';
import { codeRefusalOf } from '@/api/refusalOf';
import { digitsOf } from '@/common/phoneNumbers';
import { logEvent } from '@/platform/analytics';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { AuthForm } from '../AuthForm';
import { checkLogin } from '../formChecks';
import { LoginField } from '../LoginField';
import { useForm } from '../useForm';
import { useNextStep } from '../useNextStep';

/** The first step to a new password: asks where to send the code. */
export default function ForgotPasswordScreen() {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const openNextStep = useNextStep();
  const [sendCode] = useLazyResetPasswordSendCodeQuery();
  const { field, submit, isDirty } = useForm({ login: '' }, { login: checkLogin });

  const send = () =>
    submit(async ({ login: typed }) => {
      const isEmail = typed.includes('@');
      // An email goes out as typed, a phone number only after `digitsOf`. The same value is handed
      // on as `login`, so a new code is requested with exactly what was used here.
      const login = isEmail ? typed : digitsOf(typed);
      const reply = await withLoadingVeil(() => sendCode({ login }), { errorOf: codeRefusalOf });
      // Without a hash there is nothing to verify against, so people stay on this form.
      if (typeof reply?.hash !== 'string') return;
      logEvent('reset_password_request', { source: 'login' });
      openNextStep('PhoneVerification', {
        hash: reply.hash,
        email: isEmail && typed,
        phone: !isEmail && typed,
        isForgotPassword: true,
        login,
      });
    });

  return (
    <AuthForm
      title={t('restore_password')}
      buttonTitle={t('send')}
      isDisabled={!isDirty}
      onSubmit={send}
      description={
        <KText type="p-sm" style={{ color: colors.text100, lineHeight: 22 }}>
          {t('lost_password_info')}
        </KText>
      }
    >
      <LoginField {...field('login')} onSend={send} />
    </AuthForm>
  );
}
