/*
 * Signs people in with an email or phone number and a password, in one or two steps. If the server
 * wants a second factor, its reply is kept as `challenge`, and `enterCode` later sends the code
 * together with the hash and user id from it. Either step finishes the sign-in only with a
 * `userToken`, and then leads back to the route that the login screen was opened from.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import type { LoginReply } from '@/api/endpoints/LoginReply';
import { useLazyLoginWith2FACodeQuery, useLoginByEmailMutation } from '@/api/endpoints/signIn';
import { serverMessage } from '@/api/serverMessage';
import { logEvent } from '@/platform/analytics';
import { setCrashReportsUser } from '@/platform/crashReports';
import { useRouteParams } from '@/routing/useRouteParams';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { finishSignIn } from './finishSignIn';

type Challenge = Pick<LoginReply, 'hash' | 'info' | 'user_id'>;

/** Signing in with a password and, where the server asks for one, a code. */
export function useLogin() {
  const navigation = useNavigation();
  const { originalRoute } = useRouteParams<'LoginScreen'>() ?? {};
  const [login] = useLoginByEmailMutation();
  const [loginWithCode] = useLazyLoginWith2FACodeQuery();
  const [challenge, setChallenge] = useState<Challenge>();

  const enter = (session: LoginReply, refresh: 'userDataAndAppInit' | 'appInit') =>
    finishSignIn(navigation, { session, refresh, originalRoute });

  return {
    /** The code that the server waits for, if it does. */
    challenge,
    startOver: () => setChallenge(undefined),

    enterPassword: async (email: string, password: string) => {
      const reply = await withLoadingVeil(() => login({ email, password: password.trim(), twoFactor: true }), {
        errorOf: ({ error_msg }) => {
          const refusal = serverMessage(error_msg);
          // Undefined means that the reply is no refusal, so it is neither logged nor reported.
          if (!refusal) return undefined;
          console.error('Login error:', refusal);
          logEvent('Login_Error', { errorType: refusal });
          return refusal;
        },
      });
      // A reply that asks for a second factor ends this step even if it holds a token; the session
      // starts only after the code.
      if (reply?.twofactor) setChallenge(reply);
      if (!reply?.userToken || reply.twofactor) return;
      // The id may stand in `data` or directly in the reply. With neither, null is set rather than
      // the text 'undefined'.
      const id = reply.data?.id ?? reply.id;
      setCrashReportsUser(id === undefined ? null : { id: String(id) });
      logEvent('Login_Success', { method: email.includes('@') ? 'Email' : 'Phone' });
      await enter(reply, 'userDataAndAppInit');
    },

    enterCode: async (code: string) => {
      // Without a challenge both fall back to empty strings, so the request is still sent.
      const { hash = '', user_id: userId = '' } = challenge ?? {};
      const reply = await withLoadingVeil(() => loginWithCode({ hash, code, userId }));
      if (!reply?.userToken) return;
      logEvent('login', { source: '2FA' });
      await enter(reply, 'appInit');
    },
  };
}
