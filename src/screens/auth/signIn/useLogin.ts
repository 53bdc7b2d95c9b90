import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import type { LoginReply } from '@/api/endpoints/LoginReply';
import { useLazyLoginWith2FACodeQuery, useLoginByEmailMutation } from '@/api/endpoints/signIn';
import { errorMessageOf } from '@/api/refusalOf';
import { serverMessage } from '@/api/serverMessage';
import { logEvent } from '@/platform/analytics';
import { useRouteParams } from '@/routing/useRouteParams';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { finishSignIn } from './finishSignIn';
import { nameInCrashReports } from './nameInCrashReports';

type Challenge = Pick<LoginReply, 'hash' | 'info' | 'user_id'>;

/**
 * Signing in with a password and, where the server asks for one, a code. It may ask with a `success` of 0, so only an
 * `error_msg` is a refusal.
 */
export function useLogin() {
  const navigation = useNavigation();
  const { originalRoute } = useRouteParams<'LoginScreen'>() ?? {};
  const [login] = useLoginByEmailMutation();
  const [loginWithCode] = useLazyLoginWith2FACodeQuery();
  const [challenge, setChallenge] = useState<Challenge>();

  const enter = (session: LoginReply) => finishSignIn(navigation, { session, originalRoute });

  const askWithPassword = async (email: string, password: string) => {
    const outcome = await login({ email, password, twoFactor: true });
    const refusal = serverMessage(outcome.data?.error_msg);
    // Not the error itself: it may contain the request's URL, and with it the password.
    if (refusal || outcome.error) console.error('Login error:', refusal || 'no reply');
    if (refusal) logEvent('Login_Error', { errorType: refusal });
    if (outcome.data) nameInCrashReports(outcome.data);
    return outcome;
  };

  return {
    /** Set while the server waits for a second factor. */
    challenge,
    startOver: () => setChallenge(undefined),

    enterPassword: async (email: string, password: string) => {
      const reply = await withLoadingVeil(() => askWithPassword(email, password), { errorOf: errorMessageOf });
      if (reply?.twofactor) return setChallenge(reply);
      if (!reply?.userToken) return;
      logEvent('Login_Success', { method: email.includes('@') ? 'Email' : 'Phone' });
      await enter(reply);
    },

    enterCode: async (code: string, onRefused: () => void) => {
      const { hash = '', user_id: userId = '' } = challenge ?? {};
      const reply = await withLoadingVeil(() => loginWithCode({ hash, code, userId }), {
        errorOf: (answer) => {
          const refusal = errorMessageOf(answer);
          if (refusal) onRefused();
          return refusal;
        },
      });
      if (!reply?.userToken) return;
      logEvent('login', { source: '2FA' });
      await enter(reply);
    },
  };
}
