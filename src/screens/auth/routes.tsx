/*
 * Declares the sign-in and contact screens: `AuthRoutes` types the params of each route, and
 * `authRoutes` gives each its component and options. The params are merged into the app-wide
 * `RouteParams`, so that a screen can name its route and get the matching type. A new screen needs
 * an entry in both.
 */
import type { ContactEntry, ContactType } from '@/api/endpoints/ContactsData';
import type { Id } from '@/api/replies';
import { lazyScreen } from '@/frames/lazyScreen';
import { navigationTitle } from '@/routing/navigationTitle';
import type { RouteList } from '@/routing/routeList';
import type { Titled } from '@/routing/routeParams';
import type { StoredRoute } from '@/store/temporaryConfigSlice';

/** The screen where the sign-in or verification began; people return to it afterwards. */
export type OriginalRoute = { name: string; params?: object; key?: string; isVerificationFlow?: boolean };

/**
 * `from` names the place that asked for the sign-in; the login sheet fills it with its touch
 * point.
 */
type From = { from?: string; originalRoute?: OriginalRoute };

/**
 * Routes with `| undefined` can be opened without params, so their screens must cope with none at
 * all.
 */
type AuthRoutes = {
  /** `login`: what the field starts with. */
  LoginScreen: (From & { login?: string }) | undefined;
  RegisterScreen: From | undefined;
  PartnerLoginScreen: (From & { isVerificationFlow?: boolean }) | undefined;
  PhoneVerification: {
    /**
     * Comes from the reply to the request that sent the code.
     */
    hash: string;
    /** Where the code went: either `phone` or `email` is set. */
    phone?: string | false;
    /**
     * `false` is allowed so that callers can write `isEmail && typed`.
     */
    email?: string | false;
    isForgotPassword?: boolean;
    /** The login to request a new code with; `phone` or `email` by default. */
    login?: string;
  };
  ConfirmContactScreen: { phone?: string; email?: string; ActionType: 'add' | 'change'; returnTo?: StoredRoute };
  ManageContactScreen: { contact: ContactEntry; type: ContactType };
  /**
   * `login` fills in the login screen after the registration; `phone` goes into the analytics
   * event.
   */
  CompleteProfile: { hash: string; phone?: string; login: string };
  ForgotPasswordScreen: undefined;
  ResetPasswordScreen: { hash: string; code: string };
  AddOtherContactScreen: { type: Id } & Titled;
  UserEmailChangeScreen: { mode?: number };
  AddPhoneNumberScreen: { number?: string; armenianOnly?: 0 | 1; returnTo?: StoredRoute };
};

/**
 * This has to be an interface: interfaces merge with a declaration in another module, whereas a
 * second type alias of the same name would be an error.
 */
declare module '@/routing/routeParams' {
  interface RouteParams extends AuthRoutes {}
}

/**
 * Each `import` sits in a function, so building this list doesn't load the screens. `signedIn`
 * marks the screens that deal with the contacts of an account; the way to a new password goes
 * without it, because people there can't sign in yet.
 */
export const authRoutes: RouteList<AuthRoutes> = {
  LoginScreen: { component: lazyScreen(() => import('./signIn/LoginScreen')), title: 'login', swipe: false },
  RegisterScreen: { component: lazyScreen(() => import('./signIn/RegisterScreen')), title: 'register' },
  PartnerLoginScreen: { component: lazyScreen(() => import('./imid/PartnerLoginScreen')) },
  PhoneVerification: { component: lazyScreen(() => import('./codes/PhoneVerification')) },
  ConfirmContactScreen: { component: lazyScreen(() => import('./codes/ConfirmContactScreen')), signedIn: true },
  ManageContactScreen: {
    component: lazyScreen(() => import('./contacts/ManageContactScreen')),
    background: 'bgSecondary',
    signedIn: true,
  },
  CompleteProfile: { component: lazyScreen(() => import('./signIn/CompleteProfile')), swipe: false },
  ForgotPasswordScreen: { component: lazyScreen(() => import('./password/ForgotPasswordScreen')) },
  ResetPasswordScreen: { component: lazyScreen(() => import('./password/ResetPasswordScreen')), swipe: false },
  AddOtherContactScreen: {
    component: lazyScreen(() => import('./contacts/AddOtherContactScreen')),
    background: 'bgSecondary',
    title: navigationTitle(),
    signedIn: true,
  },
  UserEmailChangeScreen: {
    component: lazyScreen(() => import('@/screens/account/contacts/UserEmailChangeScreen')),
    background: 'bgSecondary',
    signedIn: true,
  },
  AddPhoneNumberScreen: {
    component: lazyScreen(() => import('./contacts/AddPhoneNumberScreen')),
    background: 'bgSecondary',
    signedIn: true,
  },
};
