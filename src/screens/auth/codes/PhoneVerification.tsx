/*
 * Serves two flows, told apart by `isForgotPassword`: a reset goes on to `ResetPasswordScreen`, a
 * registration to `CompleteProfile`. `CodeStep` takes the digits and calls `check` and `resend`.
 * The `hash` comes from the route at first and is replaced when a resend brings another, so that
 * later checks and the next screen use the latest one.
 */
import { useState } from 'react';
import {
  useLazyRegisterSendCodeQuery,
  useLazyRegisterVerifyCodeQuery,
  useLazyResetPasswordSendCodeQuery,
  useLazyResetPasswordVerifyCodeQuery,
} from '@/api/endpoints/signIn';
import { codeRefusalOf, refusalOf } from '@/api/refusalOf';
import { logEvent } from '@/platform/analytics';
import { useRouteParams } from '@/routing/useRouteParams';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { CodeStep } from './CodeStep';
import { useNextStep } from '../useNextStep';

/** Takes the code of a registration or of a password reset. */
export default function PhoneVerification() {
  // The fallback for `login` applies only if the route has none; `||` then passes over an empty or
  // false `phone`.
  const {
    hash: firstHash,
    phone,
    email,
    isForgotPassword,
    login = phone || email || '',
  } = useRouteParams<'PhoneVerification'>();
  const openNextStep = useNextStep();
  const [verifyRegistration] = useLazyRegisterVerifyCodeQuery();
  const [verifyReset] = useLazyResetPasswordVerifyCodeQuery();
  const [sendRegistrationCode] = useLazyRegisterSendCodeQuery();
  const [sendResetCode] = useLazyResetPasswordSendCodeQuery();
  const [hash, setHash] = useState(firstHash);

  const check = async (code: string) => {
    // A refused code is reported below the field, not in an error box.
    const options = { errorOf: () => undefined };
    if (isForgotPassword) {
      const reply = await withLoadingVeil(() => verifyReset({ hash, code }), options);
      if (reply?.success === 1) openNextStep('ResetPasswordScreen', { hash, code });
      // Gives `undefined` without a reply, `false` for a refusal and `true` otherwise; `CodeStep`
      // clears the field only on `false`.
      return reply && !refusalOf(reply);
    }
    const reply = await withLoadingVeil(() => verifyRegistration({ hash, code }), options);
    if (codeRefusalOf(reply)) return false;
    // `CompleteProfile` needs the hash, so without one the screen stays, and the digits aren't
    // reported as wrong.
    if (!reply?.hash) return undefined;
    const registeredPhone = phone || undefined;
    logEvent('register_step_2', { login: registeredPhone });
    openNextStep('CompleteProfile', { hash, phone: registeredPhone, login });
    return true;
  };

  const resend = () =>
    isForgotPassword
      ? sendResetCode({ login })
      : sendRegistrationCode({ regType: phone ? 0 : 1, login, signup_method: phone ? 'phone' : 'email' });

  return (
    <CodeStep
      phone={phone}
      email={email}
      check={check}
      resend={resend}
      onSent={(reply) => typeof reply.hash === 'string' && setHash(reply.hash)}
    />
  );
}
