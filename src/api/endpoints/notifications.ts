import { api } from '@/api/api';
import { rows } from '@/api/rows';
import type { PageEnvelope, ServerReply } from '@/api/replies';

export const notificationsApi = api.injectEndpoints({
  endpoints: (build) => {
    const { post, read } = rows(build);
    return {
      setDeviceToken: post<ServerReply, { token: string }>('Notification', 'createToken'),
      deleteDeviceToken: post<ServerReply, { token: string }>('Notification', 'deleteToken'),

      getNotifications: read<PageEnvelope<ServerReply>, { pg: number }>('User', 'getNotifications'),
    };
  },
});

export const { useSetDeviceTokenMutation, useDeleteDeviceTokenMutation, useLazyGetNotificationsQuery } =
  notificationsApi;
