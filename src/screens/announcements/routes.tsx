import { lazy } from 'react';
import type { FeatureAnnouncement } from '@/api/endpoints/FeatureAnnouncement';
import type { RouteList } from '@/routing/routeList';

type AnnouncementRoutes = { FeatureAnnouncementScreen: { latestFeature?: FeatureAnnouncement } };

declare module '@/routing/routeParams' {
  interface RouteParams extends AnnouncementRoutes {}
}

export const announcementRoutes: RouteList<AnnouncementRoutes> = {
  FeatureAnnouncementScreen: { component: lazy(() => import('./FeatureAnnouncementScreen')), opening: 'bottom' },
};
