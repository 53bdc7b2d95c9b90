import type { Reloaded } from '@/api/reloadAddressee';
import type { LoginRedirect } from '@/store/temporaryConfigSlice';
import { type Navigation, openRoute, replaceRoute } from './openRoute';
import type { RouteName } from './routeParams';

/** Continues what a signed-out person was about to do: in the existing conversation, or on the screen for it. */
export function navigateAfterLogin(navigation: Navigation, redirect: LoginRedirect, reloaded?: Reloaded | null) {
  const conversation = reloaded?.conversation_sid && {
    message: { sid: reloaded.conversation_sid },
    navigationTitle: reloaded.user?.name,
  };
  const name = (conversation ? 'MessageViewScreen' : redirect.screen) as RouteName | undefined;
  const params = (conversation || redirect.params) as never;
  const stackAround = navigation.getParent();
  if (!name) return;
  // Replaces the sign-in stack; after a sign-in in a sheet, opens above the screen beneath the sheet.
  if (stackAround) replaceRoute(stackAround, name, params);
  else openRoute(navigation, name, params);
}
