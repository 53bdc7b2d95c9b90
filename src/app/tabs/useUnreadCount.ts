import { appApi, useGetAppInitQuery } from '@/api/endpoints/app';
import { useIsLoggedIn } from '@/routing/useIsLoggedIn';

/** The number of unread conversations, from the tab's own cache entry: `getAppInit` without an argument. */
export function useUnreadCount() {
  const isLoggedIn = useIsLoggedIn();
  // Not `data`: while nobody is signed in, that keeps the last person's.
  const { currentData: own } = useGetAppInitQuery(undefined, { skip: !isLoggedIn });
  // Until that has loaded, or if it fails: the cache entry that the screens use.
  const { currentData: screens } = appApi.endpoints.getAppInit.useQueryState({}, { skip: !isLoggedIn });
  const count = Number((own ?? screens)?.unreadMessages);

  return isLoggedIn && count > 0 ? count : 0;
}
