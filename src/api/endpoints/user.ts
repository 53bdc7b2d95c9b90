/*
 * Holds the signed-in person's own calls: profile, menus, settings, notifications, sessions,
 * password, account type and deletion. Reads and changes are tied together by cache tags rather
 * than by direct calls: a read provides a tag, and a change that invalidates it makes the reads on
 * screen load again. Two reads, `getUserMe` and `getAccountMenu`, also pass through handlers from
 * `replyHandlers`, which RTK Query runs when a request starts, not when a cached reply is reused.
 */
import { api } from '@/api/api';
import { asLazyQuery } from '@/api/asLazyQuery';
import { onAccountMenu, onUserMe } from '@/api/replyHandlers';
import { alsoOnHomepage, rows } from '@/api/endpointKinds';
import type { ServerReply } from '@/api/replies';
import { type AccountMenuData, accountMenuShape } from './AccountMenuData';
import { type AccountTypeForm, accountTypeFormShape } from './AccountTypeForm';
import { uncachedForm } from './FormSchema';
import { type ImidInfoBannerData, imidInfoBannerShape } from './ImidInfoBannerData';
import {
  type ActiveSessions,
  activeSessionsShape,
  type ChangePasswordForm,
  type DeleteAccountInfo,
  deleteAccountInfoShape,
  type NotificationSection,
  notificationSectionsShape,
  type UserAccountMenuData,
  userAccountMenuShape,
} from './SecurityReplies';
import { type SettingsMenuData, settingsMenuShape } from './SettingsMenuData';
import { type UserMeData, userMeShape } from './UserMeData';
import { type UserSettingsData, userSettingsShape } from './UserSettingsData';

/**
 * Ending a session shows how the tags work: `logoutSession` invalidates `Sessions`, which
 * `getActiveSessionList` provides, so an open list is fetched again without the ended session
 * having to be removed by hand. In the same way `saveSettings` names `AccountMenu` for
 * `getAccountMenu` and `UserInfo` for the seller pages. A new read that shows any of this data
 * needs the matching tag, or it keeps its old reply after a change.
 */
export const userApi = api.injectEndpoints({
  endpoints: (build) => {
    // In `getChangePasswordForm` the order of the spread matters: `uncachedForm` comes first, so
    // that the wider `shape` after it wins. That shape describes the form's parts both at the top
    // of the reply and under `form`. The same server action then takes the filled form through
    // `updateGetChangePasswordForm`, which is a separate endpoint because one is a query and the
    // other a mutation.
    const { act, post, read } = rows(build);
    return {
      getImidInfoBanner: read<ImidInfoBannerData, object>('User', 'getImidInfoBanner', { shape: imidInfoBannerShape }),

      getUserMe: read<UserMeData, object>('User', 'me', {
        shape: userMeShape,
        providesTags: ['UserData'],
        onQueryStarted: onUserMe,
      }),
      getAccountMenu: read<AccountMenuData, object>('User', 'getProfileData', {
        shape: accountMenuShape,
        providesTags: ['AccountMenu'],
        onQueryStarted: onAccountMenu,
      }),
      getUserAccountMenu: read<UserAccountMenuData, object>('User', 'getUserAccountMenu', {
        shape: userAccountMenuShape,
        providesTags: ['AppInit'],
      }),
      getSettingsMenu: read<SettingsMenuData, object>('User', 'getSettingsData', { shape: settingsMenuShape }),

      getSettings: read<UserSettingsData, object>('User', 'getSettings', {
        shape: userSettingsShape,
        // Reloading is safe: the screen keeps what people have typed.
        providesTags: ['AppInit', 'Business'],
        // Not cached after the screen closes, as saving may have changed the values.
        keepUnusedDataFor: 0,
      }),
      saveSettings: post<ServerReply>('User', 'saveSettings', {
        invalidatesTags: alsoOnHomepage('Reviews', 'AccountMenu', 'UserInfo'),
      }),
      verifyUser: post<ServerReply>('User', 'verify'),
      getNotificationSettings: read<NotificationSection[]>('User', 'getNotificationSettings', {
        shape: notificationSectionsShape,
        keepUnusedDataFor: 0,
      }),
      saveNotificationSettings: post<ServerReply>('User', 'saveNotificationSettings'),

      getActiveSessionList: read<ActiveSessions, object>('User', 'getActiveSessionList', {
        shape: activeSessionsShape,
        providesTags: ['AppInit', 'Sessions'],
      }),
      logoutSession: act<ServerReply, { token: string }>('User', 'logoutSession', { invalidatesTags: ['Sessions'] }),
      getChangePasswordForm: read<ChangePasswordForm>('User', 'getChangePasswordForm', {
        ...uncachedForm,
        shape: { ...uncachedForm.shape, form: uncachedForm.shape },
      }),
      updateGetChangePasswordForm: post<ServerReply>('User', 'getChangePasswordForm'),

      getUserDeleteAccountInfo: read<DeleteAccountInfo>('User', 'getUserDeleteAccountInfo', {
        shape: deleteAccountInfoShape,
        // People can delete their account even if the list of consequences is missing.
        accepts: ['empty'],
        providesTags: ['AppInit'],
      }),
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

/**
 * `getUserMe` has no hook in this list; it can be started through
 * `userApi.endpoints.getUserMe.initiate`. `logoutSession` and `resendDeleteAccountConfirmCode` are
 * missing here because they are exported below in another form.
 */
export const {
  useLazyGetImidInfoBannerQuery,
  useLazyGetAccountMenuQuery,
  useGetUserAccountMenuQuery,
  useLazyGetSettingsMenuQuery,
  useLazyGetSettingsQuery,
  useSaveSettingsMutation,
  useVerifyUserMutation,
  useGetNotificationSettingsQuery,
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
/**
 * Resending takes the password again, just as the first sending does, so the screen has to hold on
 * to it until the code has been entered.
 */
export const useLazyResendDeleteAccountConfirmCodeQuery = asLazyQuery(
  userApi.endpoints.resendDeleteAccountConfirmCode.useMutation,
);
