import {
  useGetAppInitQuery,
  useLazyGetFeatureAnnouncementsByGroupIdQuery,
  useLazyGetFeatureAnnouncementsQuery,
} from '@/api/endpoints/app';
import { type FeatureAnnouncement, FeatureAnnouncementType } from '@/api/endpoints/FeatureAnnouncement';
import type { Id } from '@/api/replies';
import { ScreensEnum } from '@/common/enums';
import { hasTabs } from '@/routing/hasTabs';
import { getMainScreenName, navigateByScreenId } from '@/routing/navigateByScreenId';
import { navigationRef } from '@/routing/navigationRef';
import { openRoute } from '@/routing/openRoute';
import { setFeatureAnnouncementsIdsByScreenIndex } from '@/store/feedSlice';
import { store } from '@/store/store';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { isScreenFree } from '@/ui/isScreenFree';
import { featureAnnouncementBottomSheetRef } from '@/ui/sheets/sheetRefs';

type Options = {
  /** Keeps the announcement from showing again at the same touchpoint on this device. */
  markAsShown?: boolean;
  /** The route that the person was on. */
  currentScreen?: string;
  touchpoint?: ScreensEnum;
};
type ActiveOptions = Options & { touchpoint: ScreensEnum };

/** The number of a route at which announcements may show; undefined for other routes. */
const getTouchpoint = (routeName: string): ScreensEnum | undefined =>
  (ScreensEnum as Partial<Record<string, ScreensEnum>>)[getMainScreenName(routeName)];

/** Touchpoints whose announcements are being loaded. */
const underWay = new Set<ScreensEnum>();

const isShown = (touchpoint: ScreensEnum, id: number) =>
  !!store.getState().feed.featureAnnouncementsIdsByScreenIndex[touchpoint]?.includes(id);

function present(announcement: FeatureAnnouncement, currentScreen?: string) {
  const feature = announcement.features?.[0];
  if (feature?.type !== FeatureAnnouncementType.BOTTOM_SHEET) {
    return openRoute(navigationRef, 'FeatureAnnouncementScreen', { latestFeature: announcement });
  }
  const { steps, mobile_footer_info_text_cta, mobile_button_cta, ...shown } = feature;
  featureAnnouncementBottomSheetRef.current?.open({
    ...shown,
    benefits: steps,
    footerInfoLink: mobile_footer_info_text_cta,
    onContinue: () =>
      navigateByScreenId({
        screenId: mobile_button_cta ?? '',
        initialScreen: currentScreen || navigationRef.getCurrentRoute()?.name,
      }),
  });
}

/** Loads and shows the announcements of new features. */
export function useFeatureAnnouncement() {
  const activeIds = useGetAppInitQuery({}).data?.featureAnnouncments;
  const [getAnnouncements] = useLazyGetFeatureAnnouncementsQuery();
  const [getAnnouncement] = useLazyGetFeatureAnnouncementsByGroupIdQuery();

  const open = (announcement: FeatureAnnouncement, { markAsShown = true, touchpoint, currentScreen }: Options) => {
    if (!hasTabs()) return;
    if (markAsShown && touchpoint !== undefined) {
      store.dispatch(setFeatureAnnouncementsIdsByScreenIndex({ screenIndex: touchpoint, id: announcement.id }));
    }
    present(announcement, currentScreen);
  };

  const openLatest = async ({ touchpoint, ...options }: ActiveOptions) => {
    const announcements = await getAnnouncements({ touchpoint }).unwrap();
    const latest = announcements.findLast(({ id }) => !isShown(touchpoint, id));
    const isStillThere = getTouchpoint(navigationRef.getCurrentRoute()?.name ?? '') === touchpoint;
    // If it would interrupt people, it comes at their next visit.
    if (latest && isStillThere && isScreenFree()) open(latest, { ...options, touchpoint });
  };

  /** Shows a touchpoint's newest announcement that is new to this device, if people are still there and have time. */
  const openActiveFeatureAnnouncement = async (options: ActiveOptions) => {
    const { touchpoint } = options;
    if (underWay.has(touchpoint)) return;
    underWay.add(touchpoint);
    await openLatest(options).catch((error) => console.error('Error opening feature announcement:', error));
    underWay.delete(touchpoint);
  };

  /** Shows a certain announcement, such as one that a notification names. */
  const openFeatureAnnouncementById = async (id: Id, options: Options = {}) => {
    const announcement = await withLoadingVeil(() => getAnnouncement({ id }));
    if (announcement) open(announcement, options);
  };

  const checkAndOpenActiveFeatureAnnouncement = async (routeName: string, options: Options = {}) => {
    const touchpoint = getTouchpoint(routeName);
    const ids = (touchpoint && activeIds?.[touchpoint]) || [];
    if (!touchpoint || ids.every((id) => isShown(touchpoint, id))) return;
    await openActiveFeatureAnnouncement({ ...options, currentScreen: routeName, touchpoint });
  };

  return { checkAndOpenActiveFeatureAnnouncement, openActiveFeatureAnnouncement, openFeatureAnnouncementById };
}
