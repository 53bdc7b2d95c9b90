import { useEffect, useEffectEvent } from 'react';
import { useGetAppInitQuery } from '@/api/endpoints/app';
import { navigationRef } from '@/routing/navigationRef';
import { useFeatureAnnouncement } from './useFeatureAnnouncement';

/**
 * Checks for announcements when `getAppInit` names new ones, but only once navigation is ready and a language is
 * chosen. Returns a function that checks for the route that has just opened.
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
