import { useEffect, useEffectEvent } from 'react';
import { useGetAppInitQuery } from '@/api/endpoints/app';
import { navigationRef } from '@/routing/navigationRef';
import { useFeatureAnnouncement } from './useFeatureAnnouncement';

/** Looks for announcements when the server names new ones. Gives the check for a route where people arrive. */
export function useAnnouncementChecks() {
  const activeIds = useGetAppInitQuery({}).data?.featureAnnouncments;
  const { checkAndOpenActiveFeatureAnnouncement } = useFeatureAnnouncement();

  const checkCurrentRoute = useEffectEvent(() => {
    checkAndOpenActiveFeatureAnnouncement(navigationRef.getCurrentRoute()?.name ?? '');
  });

  useEffect(() => {
    if (activeIds) checkCurrentRoute();
  }, [activeIds]);

  return (routeName: string) => {
    checkAndOpenActiveFeatureAnnouncement(routeName);
  };
}
