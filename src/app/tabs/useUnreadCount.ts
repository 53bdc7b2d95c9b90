import { appApi, useGetAppInitQuery } from '@/api/endpoints/app';
import { useIsLoggedIn } from '@/routing/useIsLoggedIn';

/** How many conversations are unread, by a record of its own: the one asked for without an argument. */
export function useUnreadCount() {
  const isLoggedIn = useIsLoggedIn();
  // Not `data`: while nobody is signed in, that keeps what the last person's was.
  const { currentData: own } = useGetAppInitQuery(undefined, { skip: !isLoggedIn });
  // It may get lost; the screens ask for theirs again.
  const { currentData: screens } = appApi.endpoints.getAppInit.useQueryState({}, { skip: !isLoggedIn });
  const count = Number((own ?? screens)?.unreadMessages);

  return isLoggedIn && count > 0 ? count : 0;
}
