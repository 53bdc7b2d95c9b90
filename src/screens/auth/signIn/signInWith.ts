/*
 * Runs the sign-in through Google, Facebook or Apple: asks the provider for an account, sends its
 * token to the matching server endpoint and, once the reply holds a `userToken`, finishes the
 * sign-in. The three flows treat cancelling and missing data differently, but a successful one
 * goes through `enter`. Callers pass in the function that asks the provider. What people wanted to
 * do next waits in the store meanwhile, and is cleared when a flow has ended.
 */
import type { LoginReply } from '@/api/endpoints/LoginReply';
import { signInApi } from '@/api/endpoints/signIn';
import { errorMessageOf } from '@/api/refusalOf';
import i18n from '@/i18n/i18n';
import { logEvent } from '@/platform/analytics';
import type { SignInKits } from '@/platform/signInKits';
import { navigationRef } from '@/routing/navigationRef';
import { openMessageOverlay } from '@/store/overlaySlice';
import { store } from '@/store/store';
import { clearAwaitingSignIn } from '@/store/temporaryConfigSlice';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { finishSignIn } from './finishSignIn';
import { nameInCrashReports } from './nameInCrashReports';
import { readIdentityToken } from './readIdentityToken';

const { googleLogin, loginFbUser, appleLogin } = signInApi.endpoints;

const APPLE_CANCELED = 'ERR_REQUEST_CANCELED';

const logChoice = (socialNetwork: string) => logEvent('AutorizationModal_SocialSelect', { socialNetwork });

const showError = (text: string) => {
  store.dispatch(openMessageOverlay({ title: i18n.t(text), type: 'error' }));
};

type Outcome = { data?: LoginReply; error?: unknown };

/** Sends the provider's answer to the server, and continues on the screen beneath the login sheet. */
async function enter(request: () => PromiseLike<Outcome>, asksForPush = true) {
  const reply = await withLoadingVeil(request, { errorOf: errorMessageOf });
  // Without a `userToken` there is no session to store, so the flow ends here.
  if (!reply?.userToken) return;
  nameInCrashReports(reply);
  // The token stands beside `data` in the reply; set last, it wins over a field of the same name
  // inside `data`.
  const session = { ...reply.data, userToken: reply.userToken };
  await finishSignIn(navigationRef, { session, asksForPush });
}

async function signInWithGoogle(askGoogle: NonNullable<SignInKits['google']>) {
  // Google shows its own errors.
  const account = await withLoadingVeil(async () => ({ data: await askGoogle().catch(() => undefined) }));
  // A rejected request has become undefined, so it ends here too, and the choice is logged only
  // once there is an account.
  if (!account) return;
  logChoice('Google');
  const { id, email, givenName, familyName, photo, idToken } = account;
  const person = { id, email, firstName: givenName ?? '', lastName: familyName ?? '', photo: photo ?? '' };
  await enter(() => store.dispatch(googleLogin.initiate({ ...person, idToken: idToken ?? '' })));
}

async function signInWithFacebook(askFacebook: NonNullable<SignInKits['facebook']>) {
  logChoice('Facebook');
  // The handler returns nothing, so after a failure `account` is undefined and the flow stops
  // without a message.
  const account = await askFacebook().catch((error: unknown) => {
    console.log('Login fail with error: ', error);
  });
  if (!account) return;
  const { token, isLimited } = account;
  if (!token) return showError('server_error');
  // Passes false for `asksForPush`: unlike the other two flows, this one doesn't register for push
  // messages.
  await enter(() => store.dispatch(loginFbUser.initiate({ token, limitedLogin: isLimited ? 1 : 0 })), false);
}

async function askAppleForPerson(askApple: NonNullable<SignInKits['apple']>) {
  const account = await askApple();
  // A missing account gets the same code as a cancelled request, so that the catch in
  // `signInWithApple` treats both alike.
  if (!account) throw Object.assign(new Error('Canceled'), { code: APPLE_CANCELED });
  const { isAuthorized, identityToken, givenName, familyName } = account;
  if (!isAuthorized || !identityToken) throw new Error('Not authorized');
  const { email, email_verified: isVerified } = readIdentityToken(identityToken);
  const person = { email, firstName: givenName ?? '', lastName: familyName ?? '', idToken: identityToken };
  // The flag is either a boolean or a string.
  return { data: { person, hasEmail: String(isVerified) === 'true' } };
}

async function signInWithApple(askApple: NonNullable<SignInKits['apple']>) {
  logChoice('Apple');
  const found = await withLoadingVeil(() =>
    askAppleForPerson(askApple).catch((error: Error & { code?: string }) => {
      // Cancelling gives an outcome with neither data nor error, while other failures are handed
      // on as the error.
      if (error.code !== APPLE_CANCELED) {
        console.log('Sign in with Apple failed:', error);
        return { error };
      }
      console.warn('User canceled Apple Sign in.');
      return {};
    }),
  );
  if (!found) return;
  const { person, hasEmail } = found;
  // Only true or 'true' passes; a token without the flag gives 'undefined' and stops here, before
  // the server is asked.
  if (!hasEmail) return showError('social_login_permissions_error');
  await enter(() => store.dispatch(appleLogin.initiate(person)));
}

/** If the sign-in fails, forgets what people wanted to do next. */
const orForget =
  <Kit>(signIn: (ask: Kit) => Promise<void>) =>
  async (ask: Kit) => {
    // Clearing has to wait for the flow: `finishSignIn` reads the awaiting item and the redirect
    // from the store, and would find neither if they were cleared first.
    await signIn(ask);
    store.dispatch(clearAwaitingSignIn());
  };

export const signInWith = {
  google: orForget(signInWithGoogle),
  facebook: orForget(signInWithFacebook),
  apple: orForget(signInWithApple),
};
