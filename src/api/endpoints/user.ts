import { api } from '@/api/api';
import { asLazyQuery } from '@/api/asLazyQuery';
import { onUserMe } from '@/api/arrivals';
import { rows } from '@/api/rows';
import type { ServerReply } from '@/api/replies';
import { type AccountTypeForm, accountTypeFormShape } from './AccountTypeForm';
import { askedAnew, type FormSchema } from './FormSchema';
import { type ImidInfoBannerData, imidInfoBannerShape } from './ImidInfoBannerData';
import { type SettingsMenuData, settingsMenuShape } from './SettingsMenuData';
import { type UserMeData, userMeShape } from './UserMeData';

export const userApi = api.injectEndpoints({
  endpoints: (build) => {
    const { act, post, read } = rows(build);
    return {
      getImidInfoBanner: read<ImidInfoBannerData, object>('User', 'getImidInfoBanner', { shape: imidInfoBannerShape }),

      getUserMe: read<UserMeData, object>('User', 'me', {
        shape: userMeShape,
        providesTags: ['UserData'],
        onQueryStarted: onUserMe,
      }),
      getAccountMenu: read<ServerReply, object>('User', 'getProfileData', { providesTags: ['AccountMenu'] }),
      getUserAccountMenu: read<ServerReply, object>('User', 'getUserAccountMenu', { providesTags: ['AppInit'] }),
      getSettingsMenu: read<SettingsMenuData, object>('User', 'getSettingsData', { shape: settingsMenuShape }),

      getSettings: read<ServerReply, object>('User', 'getSettings', { providesTags: ['AppInit'] }),
      saveSettings: post<ServerReply>('User', 'saveSettings', { invalidatesTags: ['Reviews'] }),
      verifyUser: post<ServerReply>('User', 'verify'),
      getNotificationSettings: read<ServerReply>('User', 'getNotificationSettings'),
      saveNotificationSettings: post<ServerReply>('User', 'saveNotificationSettings'),

      getActiveSessionList: read<ServerReply, object>('User', 'getActiveSessionList'),
      logoutSession: act<ServerReply, { token: string }>('User', 'logoutSession'),
      getChangePasswordForm: read<FormSchema>('User', 'getChangePasswordForm', askedAnew),
      updateGetChangePasswordForm: post<ServerReply>('User', 'getChangePasswordForm'),

      getUserDeleteAccountInfo: read<ServerReply>('User', 'getUserDeleteAccountInfo'),
      sendDeleteAccountConfirmCode: post<ServerReply, { password: string }>('User', 'sendDeleteAccountConfirmCode'),
      resendDeleteAccountConfirmCode: act<ServerReply, { password: string }>('User', 'resendDeleteAccountConfirmCode'),
      deleteDestroyAccount: post<ServerReply, { code: string }>('User', 'deleteDestroyAccount', {
        invalidatesTags: ['AppInit'],
      }),

      getAccountTypeForm: read<AccountTypeForm, object>('User', 'getAccountTypeForm', { shape: accountTypeFormShape }),
      changeAccountType: post<ServerReply>('User', 'changeAccountType', { buys: true }),
    };
  },
});

export const {
  useLazyGetImidInfoBannerQuery,
  useLazyGetAccountMenuQuery,
  useGetUserAccountMenuQuery,
  useLazyGetSettingsMenuQuery,
  useLazyGetSettingsQuery,
  useSaveSettingsMutation,
  useVerifyUserMutation,
  useLazyGetNotificationSettingsQuery,
  useSaveNotificationSettingsMutation,
  useGetActiveSessionListQuery,
  useGetChangePasswordFormQuery,
  useUpdateGetChangePasswordFormMutation,
  useGetUserDeleteAccountInfoQuery,
  useSendDeleteAccountConfirmCodeMutation,
  useDeleteDestroyAccountMutation,
  useGetAccountTypeFormQuery,
  useChangeAccountTypeMutation,
} = userApi;

export const useLazyLogoutSessionQuery = asLazyQuery(userApi.endpoints.logoutSession.useMutation);
export const useLazyResendDeleteAccountConfirmCodeQuery = asLazyQuery(
  userApi.endpoints.resendDeleteAccountConfirmCode.useMutation,
);
