import { appApi, useGetAppInitQuery } from '@/api/endpoints/app';
import { useIsLoggedIn } from '@/routing/useIsLoggedIn';

/** The number of unread conversations, from the tab's own cache entry: `getAppInit` without an argument. */
export function useUnreadCount() {
  const isLoggedIn = useIsLoggedIn();
  // Not `data`: while nobody is signed in, that keeps the last person's.
  const { currentData: own } = useGetAppInitQuery(undefined, { skip: !isLoggedIn });
  // The reply that the screens use, in case the tab's own is still loading or has failed.
  const { currentData: screens } = appApi.endpoints.getAppInit.useQueryState({}, { skip: !isLoggedIn });
  const count = Number((own ?? screens)?.unreadMessages);

  return isLoggedIn && count > 0 ? count : 0;
}
