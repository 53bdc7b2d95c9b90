/*
 * Loads the notifications page by page and shows each as a row. A press on a row's button comes
 * back to follow, which passes the action on together with this screen's navigation and a way to
 * open a feature announcement.
 */
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { notificationsApi } from '@/api/endpoints/notifications';
import { NoItemsInfoElement } from '@/frames/NoItemsInfoElement';
import { PagedList } from '@/frames/paging/PagedList';
import { usePagedList } from '@/frames/paging/usePagedList';
import { navigationRef } from '@/routing/navigationRef';
import type { Navigation } from '@/routing/openRoute';
import { useFeatureAnnouncement } from '@/screens/announcements/useFeatureAnnouncement';
import { navigateToNotificationAction } from './navigateToNotificationAction';
import { NotificationRow } from './NotificationRow';

/** The marketplace's notifications about the person's ads, payments and reviews. */
export default function UserNotificationsScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<Navigation>();
  const { openFeatureAnnouncementById } = useFeatureAnnouncement();
  const list = usePagedList(notificationsApi.endpoints.getNotifications, { rowKey: null });

  const follow = (action: string, objectId?: number | string) =>
    navigateToNotificationAction(navigation, action, objectId, {
      // The announcement opens without being marked as shown. The route name is read at the press,
      // not at render, and is an empty string when there is no current route.
      openFeatureAnnouncementById: (id) =>
        openFeatureAnnouncementById(id, {
          markAsShown: false,
          currentScreen: navigationRef.getCurrentRoute()?.name ?? '',
        }),
    });

  // The last row is judged by the rows loaded so far: with 20 rows it is index 19, and once more
  // arrive that row gets its divider.
  return (
    <PagedList
      list={list}
      canRefresh={false}
      renderItem={({ item, index }) => (
        <NotificationRow notification={item} isLast={index === list.rows.length - 1} onAction={follow} />
      )}
      empty={<NoItemsInfoElement title={t('no_notifications')} />}
      room={{ bottom: 20 }}
    />
  );
}
