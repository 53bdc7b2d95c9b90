/*
 * Registers the announcement screen, loaded lazily and with 'bottom' as its opening, and merges
 * its optional `latestFeature` parameter into the shared `RouteParams`, so typed routing knows the
 * screen.
 */
import type { FeatureAnnouncement } from '@/api/endpoints/FeatureAnnouncement';
import { lazyScreen } from '@/frames/lazyScreen';
import type { RouteList } from '@/routing/routeList';

type AnnouncementRoutes = { FeatureAnnouncementScreen: { latestFeature?: FeatureAnnouncement } };

declare module '@/routing/routeParams' {
  interface RouteParams extends AnnouncementRoutes {}
}

export const announcementRoutes: RouteList<AnnouncementRoutes> = {
  FeatureAnnouncementScreen: { component: lazyScreen(() => import('./FeatureAnnouncementScreen')), opening: 'bottom' },
};
