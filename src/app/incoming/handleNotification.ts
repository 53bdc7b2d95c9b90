import { appApi } from '@/api/endpoints/app';
import type { PushMessage } from '@/platform/push';
import { hasTabs } from '@/routing/hasTabs';
import { navigationRef } from '@/routing/navigationRef';
import { openRoute } from '@/routing/openRoute';
import { store } from '@/store/store';
import { openAbove } from './openAbove';

/** The data of a push message; all values are text. */
type PushNotificationData = {
  /** A conversation; the type doesn't matter then. */
  sid?: string;
  name?: string;
  type?: string;
  post_id?: string;
  itemId?: string;
};

/** In ms: the app has to come to the front before it can navigate. */
const ROUTING_DELAY = 2000;

const isSignedIn = () => !!store.getState().user.userToken;

/** After the delay another screen, such as the forced update, may have replaced the tabs: then nothing opens. */
const openLater = (open: () => unknown) => setTimeout(() => hasTabs() && open(), ROUTING_DELAY);

/** Opens what a tapped push message is about, through the root navigation, as any screen may have closed by then. */
export function handleNotification({ data }: PushMessage) {
  const { sid, name, type, ...ids } = (data ?? {}) as PushNotificationData;
  if (sid) {
    openLater(() => isSignedIn() && openConversation(sid, name));
  } else if (type) {
    store.dispatch(
      appApi.endpoints.trackPushNotification.initiate({ params: { notificationType: type } }, { track: false }),
    );
    if (isSignedIn()) openLater(() => openPlaceOf(type, ids));
  }
}

/** If people are only looking around in the tabs, the inbox opens first, so that Back leads there. */
const openConversation = (sid: string, name?: string) =>
  openAbove('MessageViewScreen', { message: { sid }, navigationTitle: name }, () =>
    openRoute(navigationRef, 'MessagesTab', { screen: 'MessagesListScreen' }),
  );

function openPlaceOf(type: string, { post_id, itemId }: PushNotificationData) {
  switch (type) {
    case 'post_detail':
      return post_id && openAbove('ItemViewScreen', { id: post_id }, () => openRoute(navigationRef, 'SavedAdsScreen'));
    case 'saved_ads':
      return openRoute(navigationRef, 'SavedAdsScreen');
    case 'saved_users':
      return openRoute(navigationRef, 'SavedUsersScreen');
    case 'saved_search':
      return openRoute(navigationRef, 'SavedSearchesScreen');
    case 'unread_msg_reminder':
      return openRoute(navigationRef, 'MessagesTab');
    case 'new_review':
      return openRoute(navigationRef, 'AccountTab');
    case 'my_ads':
      return openRoute(navigationRef, 'AccountTab', {
        screen: 'MyItemsTabScreen',
        params: { screen: 'MyActiveItemsScreen', params: { itemId } },
        initial: false,
      });
  }
}
