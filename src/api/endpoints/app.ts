/*
 * Adds four endpoints to the shared `api`: one loads the app's starting data, two load feature
 * announcements by touchpoint or by group id, and one reports a clicked push notification. The
 * init request also hands its course to `onAppInit`. Its tags tie it to other endpoints: a
 * mutation that invalidates 'AppInit' or 'Homepage' makes a mounted init query load again.
 */
import { api } from '@/api/api';
import { onAppInit } from '@/api/replyHandlers';
import { rows } from '@/api/endpointKinds';
import type { Id, ServerReply } from '@/api/replies';
import { type AppInitData, appInitShape } from './AppInitData';
import { type FeatureAnnouncement, featureAnnouncementShape } from './FeatureAnnouncement';

export const appApi = api.injectEndpoints({
  endpoints: (build) => {
    const { post, read } = rows(build);
    return {
      getAppInit: read<AppInitData, object | void>('App', 'init', {
        shape: appInitShape,
        // During maintenance the reply has no body.
        accepts: ['silence'],
        providesTags: ['AppInit', 'Homepage'],
        onQueryStarted: onAppInit,
      }),
      getFeatureAnnouncements: read<FeatureAnnouncement[], { touchpoint: number }>('App', 'getFeatureAnnouncements', {
        shape: [featureAnnouncementShape],
      }),
      getFeatureAnnouncementsByGroupId: read<FeatureAnnouncement, { id: Id }>(
        'App',
        'getFeatureAnnouncementsByGroupId',
        { shape: featureAnnouncementShape },
      ),
      trackPushNotification: post<ServerReply, { notificationType: string }>('Analytics', 'pushNotificationClicked', {
        touches: [],
      }),
    };
  },
});

/**
 * Init loads as soon as a component uses its hook, while both announcement queries wait until
 * their trigger is called.
 */
export const {
  useGetAppInitQuery,
  useLazyGetFeatureAnnouncementsQuery,
  useLazyGetFeatureAnnouncementsByGroupIdQuery,
  useTrackPushNotificationMutation,
} = appApi;
