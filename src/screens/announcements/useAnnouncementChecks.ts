import { useEffect, useEffectEvent } from 'react';
import { useGetAppInitQuery } from '@/api/endpoints/app';
import { navigationRef } from '@/routing/navigationRef';
import { useFeatureAnnouncement } from './useFeatureAnnouncement';

/**
 * Looks for announcements when the server names new ones, which waits until there are routes and people have chosen their
 * language. Gives the check for a route where people arrive.
 */
export function useAnnouncementChecks(isReady: boolean) {
  const activeIds = useGetAppInitQuery({}).data?.featureAnnouncments;
  const { checkAndOpenActiveFeatureAnnouncement } = useFeatureAnnouncement();

  const checkCurrentRoute = useEffectEvent(() => {
    checkAndOpenActiveFeatureAnnouncement(navigationRef.getCurrentRoute()?.name ?? '');
  });

  useEffect(() => {
    if (isReady && activeIds) checkCurrentRoute();
  }, [isReady, activeIds]);

  return (routeName: string) => {
    checkAndOpenActiveFeatureAnnouncement(routeName);
  };
}
