/*
 * Gathers the calls for signing in, registering, resetting a password and signing in through imID,
 * and adds them to the shared `api`. Registration and reset both run in steps: a first call sends
 * a code to the `login`, a second checks the code together with a `hash`, and a last one sets the
 * name or password with that `hash`. The caller carries these values from step to step, as nothing
 * here stores them. Calls made with `act` are mutations, exported at the end under lazy query
 * names.
 */
import { api } from '@/api/api';
import { asLazyQuery } from '@/api/asLazyQuery';
import { loginRequest } from '@/api/request';
import { rows } from '@/api/endpointKinds';
import type { Id, ServerReply } from '@/api/replies';
import {
  type ImIDConsentReply,
  type ImIDFormReply,
  type ImIDLoginForm,
  type ImIDResultReply,
  imIDResultShape,
} from './ImIDReplies';
import type { LoginReply } from './LoginReply';
import type { RegisterInfo } from './RegisterInfo';

/**
 * Endpoint names share one space with all others injected into `api`, and RTK Query does not
 * replace an existing one unless told to, so a new name must be unique across the endpoint files.
 */
export const signInApi = api.injectEndpoints({
  endpoints: (build) => {
    const { act, post, read } = rows(build);
    return {
      loginByEmail: build.mutation<LoginReply, { email: string; password: string; twoFactor: boolean }>({
        // The field is renamed on its way out: `{ email, password, twoFactor: true }` is passed on
        // as `{ email, password, two_factor: true }`. Taking `twoFactor` out of the rest keeps it
        // from being sent under both names.
        query: ({ twoFactor, ...fields }) => loginRequest({ ...fields, two_factor: twoFactor }),
      }),

      loginWith2FACode: act<LoginReply, { hash: string; code: string; userId: Id }>('User', 'loginWith2FACode'),
      loginFbUser: act<LoginReply, { token: string; limitedLogin: 0 | 1 }>('User', 'fbLogin'),
      googleLogin: act<
        LoginReply,
        { id: string; email: string; firstName: string; lastName: string; photo: string; idToken: string }
      >('User', 'googleLogin'),
      appleLogin: act<LoginReply, { email?: string; firstName: string; lastName: string; idToken: string }>(
        'User',
        'appleLogin',
      ),
      userLogout: act<ServerReply, object>('User', 'logout'),
      getImIDLoginForm: read<ImIDLoginForm>('User', 'imIDLoginForm', {
        shape: { formData: { 0: { phone: { data: [{}] } } } },
      }),
      setImIDLoginForm: post<ImIDFormReply>('User', 'imIDLoginForm'),
      setImIDVerificationForm: post<ImIDFormReply>('User', 'imIDVerificationForm'),
      getImIDResult: read<ImIDResultReply, { corr_id: string }>('User', 'getImIDResult', { shape: imIDResultShape }),
      getImIDVerificationResult: read<ImIDResultReply, { corr_id: string }>('User', 'getImIDVerificationResult', {
        shape: imIDResultShape,
      }),
      setImIDConsent: post<ImIDConsentReply>('User', 'postConsent'),

      getRegisterInfo: read<RegisterInfo>('User', 'registerGetInfo', { shape: { countryList: [{}] } }),
      registerSendCode: act<
        ServerReply,
        { regType: 0 | 1; login: string; signup_method: 'phone' | 'email'; screen_name?: string }
      >('User', 'registerSendCode'),
      registerVerifyCode: act<ServerReply, { hash: string; code: string }>('User', 'registerVerifyCode'),
      registerSetUserInfo: act<ServerReply, { hash: string; name: string; password: string }>(
        'User',
        'registerSetUserInfo',
      ),
      resetPasswordSendCode: act<ServerReply, { login: string }>('User', 'resetPasswordSendCode'),
      resetPasswordVerifyCode: act<ServerReply, { hash: string; code: string }>('User', 'resetPasswordVerifyCode'),
      resetPasswordVerify: act<ServerReply, { code: string; password: string; confirm_password: string; hash: string }>(
        'User',
        'resetPasswordVerify',
      ),
    };
  },
});

/**
 * RTK Query derives these names from the endpoint names, so renaming an endpoint renames its hook.
 * The two imID results are lazy because they need a `corr_id` before they can be asked for.
 */
export const {
  useLoginByEmailMutation,
  useGetImIDLoginFormQuery,
  useSetImIDLoginFormMutation,
  useSetImIDVerificationFormMutation,
  useLazyGetImIDResultQuery,
  useLazyGetImIDVerificationResultQuery,
  useSetImIDConsentMutation,
  useGetRegisterInfoQuery,
} = signInApi;

export const useLazyLoginWith2FACodeQuery = asLazyQuery(signInApi.endpoints.loginWith2FACode.useMutation);
export const useLazyLoginFbUserQuery = asLazyQuery(signInApi.endpoints.loginFbUser.useMutation);
export const useLazyGoogleLoginQuery = asLazyQuery(signInApi.endpoints.googleLogin.useMutation);
/**
 * `email` may be left out here, unlike in the Google call, but both name fields are required.
 */
export const useLazyAppleLoginQuery = asLazyQuery(signInApi.endpoints.appleLogin.useMutation);
export const useLazyUserLogoutQuery = asLazyQuery(signInApi.endpoints.userLogout.useMutation);
export const useLazyRegisterSendCodeQuery = asLazyQuery(signInApi.endpoints.registerSendCode.useMutation);
export const useLazyRegisterVerifyCodeQuery = asLazyQuery(signInApi.endpoints.registerVerifyCode.useMutation);
export const useLazyRegisterSetUserInfoQuery = asLazyQuery(signInApi.endpoints.registerSetUserInfo.useMutation);
export const useLazyResetPasswordSendCodeQuery = asLazyQuery(signInApi.endpoints.resetPasswordSendCode.useMutation);
export const useLazyResetPasswordVerifyCodeQuery = asLazyQuery(signInApi.endpoints.resetPasswordVerifyCode.useMutation);
/**
 * The last step takes the code again besides the `hash`, so the screen must keep both after
 * `resetPasswordVerifyCode` has accepted them.
 */
export const useLazyResetPasswordVerifyQuery = asLazyQuery(signInApi.endpoints.resetPasswordVerify.useMutation);
