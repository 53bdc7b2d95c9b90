import { Platform } from 'react-native';
import { settings } from '@/settings';

type GoogleAccount = {
  id: string;
  email: string;
  givenName?: string | null;
  familyName?: string | null;
  photo?: string | null;
  /** Proves to the server who the person is. */
  idToken?: string | null;
};

type FacebookAccount = {
  token?: string;
  /** Whether the token only proves who the person is, and gives no access to anything else. */
  isLimited: boolean;
};

type AppleAccount = {
  isAuthorized: boolean;
  givenName?: string | null;
  familyName?: string | null;
  identityToken?: string | null;
};

/** Each opens a provider's sign-in. If people cancel, it resolves to undefined; Apple's rejects. */
export type SignInKits = {
  google?: () => Promise<GoogleAccount | undefined>;
  facebook?: () => Promise<FacebookAccount | undefined>;
  apple?: () => Promise<AppleAccount | undefined>;
};

// The SDKs are heavy, and few people need one: each is loaded when it is first used.

async function askGoogle(): Promise<GoogleAccount | undefined> {
  const { GoogleSignin } = await import('@react-native-google-signin/google-signin');
  GoogleSignin.configure({
    webClientId: settings.googleClientId,
    iosClientId: settings.googleIosClientId || undefined,
  });
  await GoogleSignin.hasPlayServices();
  const { data } = await GoogleSignin.signIn();
  return data ? { ...data.user, idToken: data.idToken } : undefined;
}

async function askFacebook(): Promise<FacebookAccount | undefined> {
  const { AccessToken, AuthenticationToken, LoginManager, Settings } = await import('react-native-fbsdk-next');
  const isLimited = Platform.OS === 'ios';
  Settings.initializeSDK();
  const { isCancelled } = await LoginManager.logInWithPermissions(
    ['public_profile', 'email'],
    isLimited ? 'limited' : 'enabled',
  );
  if (isCancelled) return undefined;
  const token = isLimited
    ? (await AuthenticationToken.getAuthenticationTokenIOS())?.authenticationToken
    : (await AccessToken.getCurrentAccessToken())?.accessToken;
  return { token, isLimited };
}

async function askApple(): Promise<AppleAccount | undefined> {
  const apple = await import('expo-apple-authentication');
  const { FULL_NAME, EMAIL } = apple.AppleAuthenticationScope;
  const { user, fullName, identityToken } = await apple.signInAsync({ requestedScopes: [FULL_NAME, EMAIL] });
  const state = await apple.getCredentialStateAsync(user);
  return {
    isAuthorized: state === apple.AppleAuthenticationCredentialState.AUTHORIZED,
    givenName: fullName?.givenName,
    familyName: fullName?.familyName,
    identityToken,
  };
}

const hasGoogle = !!settings.googleClientId && (Platform.OS !== 'ios' || !!settings.googleIosClientId);

/** The providers that this build can sign in with. */
export const getSignInKits = (): SignInKits => ({
  google: hasGoogle ? askGoogle : undefined,
  facebook: settings.facebookAppId ? askFacebook : undefined,
  apple: Platform.OS === 'ios' ? askApple : undefined,
});
