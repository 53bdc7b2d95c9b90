/*
 * Registers and removes a device's token on the server, and loads notifications page by page. The
 * token posts have an empty `touches`, so they make no cached reply outdated.
 */
import { api } from '@/api/api';
import { rows } from '@/api/endpointKinds';
import type { Id, PageEnvelope, ServerReply } from '@/api/replies';
import type { NotificationIcon } from '@/common/enums';

export type UserNotification = {
  subject: string;
  /** As it is to be shown. */
  date: string;
  type: NotificationIcon;
  /**
   * Can be `true` or 1, so test it for truth.
   */
  new?: boolean | number;
  /**
   * Each part can be absent: check `action` before following it, and `objectId` before using it.
   */
  actionData?: { title?: string; action?: string; objectId?: Id };
};

export const notificationsApi = api.injectEndpoints({
  endpoints: (build) => {
    const { post, read } = rows(build);
    return {
      setDeviceToken: post<ServerReply, { token: string }>('Notification', 'createToken', { touches: [] }),
      deleteDeviceToken: post<ServerReply, { token: string }>('Notification', 'deleteToken', { touches: [] }),

      getNotifications: read<PageEnvelope<UserNotification>, { pg: number }>('User', 'getNotifications', {
        shape: { list: [{ actionData: {} }] },
        accepts: ['empty'],
        providesTags: ['AppInit'],
      }),
    };
  },
});

export const { useSetDeviceTokenMutation, useDeleteDeviceTokenMutation, useLazyGetNotificationsQuery } =
  notificationsApi;
