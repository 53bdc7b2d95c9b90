import { lazy } from 'react';
import type { ContactEntry } from '@/api/endpoints/ContactsData';
import type { Id } from '@/api/replies';
import { navigationTitle } from '@/routing/navigationTitle';
import type { RouteList } from '@/routing/routeList';
import type { Titled } from '@/routing/routeParams';
import type { StoredRoute } from '@/store/temporaryConfigSlice';

/** A guarded route that the sign-in took the place of; it comes back afterwards. */
export type OriginalRoute = { name: string; params?: object; key?: string; isVerificationFlow?: boolean };

type From = { from?: string; originalRoute?: OriginalRoute };

type AuthRoutes = {
  LoginScreen: From | undefined;
  RegisterScreen: From | undefined;
  PartnerLoginScreen: (From & { isVerificationFlow?: boolean }) | undefined;
  PhoneVerification: {
    hash: string;
    /** The code went to one of the two. */
    phone?: string | false;
    email?: string | false;
    isForgotPassword?: boolean;
    login?: string;
  };
  ConfirmContactScreen: { phone?: string; email?: string; ActionType: 'add' | 'change'; returnTo?: StoredRoute };
  ManageContactScreen: { contact: ContactEntry };
  CompleteProfile: { hash: string; phone?: string };
  ForgotPasswordScreen: undefined;
  ResetPasswordScreen: { hash: string; code: string };
  AddOtherContactScreen: { type: Id } & Titled;
  UserEmailChangeScreen: { mode?: number };
  AddPhoneNumberScreen: { number?: string; armenianOnly?: 0 | 1; returnTo?: StoredRoute };
};

declare module '@/routing/routeParams' {
  interface RouteParams extends AuthRoutes {}
}

export const authRoutes: RouteList<AuthRoutes> = {
  LoginScreen: { component: lazy(() => import('./signIn/LoginScreen')), title: 'login', swipe: false },
  RegisterScreen: { component: lazy(() => import('./signIn/RegisterScreen')), title: 'register' },
  PartnerLoginScreen: { component: lazy(() => import('./imid/PartnerLoginScreen')) },
  PhoneVerification: { component: lazy(() => import('./codes/PhoneVerification')) },
  ConfirmContactScreen: { component: lazy(() => import('./codes/ConfirmContactScreen')), signedIn: true },
  ManageContactScreen: { component: lazy(() => import('./contacts/ManageContactScreen')), signedIn: true },
  CompleteProfile: { component: lazy(() => import('./signIn/CompleteProfile')), swipe: false },
  ForgotPasswordScreen: { component: lazy(() => import('./password/ForgotPasswordScreen')) },
  ResetPasswordScreen: { component: lazy(() => import('./password/ResetPasswordScreen')), swipe: false },
  AddOtherContactScreen: {
    component: lazy(() => import('./contacts/AddOtherContactScreen')),
    title: navigationTitle(),
    signedIn: true,
  },
  UserEmailChangeScreen: {
    component: lazy(() => import('@/screens/account/contacts/UserEmailChangeScreen')),
    signedIn: true,
  },
  AddPhoneNumberScreen: { component: lazy(() => import('./contacts/AddPhoneNumberScreen')), signedIn: true },
};
