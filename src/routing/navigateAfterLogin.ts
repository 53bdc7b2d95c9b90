import type { Reloaded } from '@/api/reloadAddressee';
import type { LoginRedirect } from '@/store/temporaryConfigSlice';
import { type Navigation, openRoute, replaceRoute } from './openRoute';
import type { RouteName } from './routeParams';

/** After the sign-in, opens the screen that the user wanted; for a message, the conversation if there is one. */
export function navigateAfterLogin(navigation: Navigation, redirect: LoginRedirect, reloaded?: Reloaded | null) {
  const conversation = reloaded?.conversation_sid && {
    message: { sid: reloaded.conversation_sid },
    navigationTitle: reloaded.user?.name,
  };
  const name = (conversation ? 'MessageViewScreen' : redirect.screen) as RouteName | undefined;
  const params = (conversation || redirect.params) as never;
  const stackAround = navigation.getParent();
  if (!name) return;
  // Replaces the sign-in stack. After a sign-in in a sheet there is none: the route opens above the current screen.
  if (stackAround) replaceRoute(stackAround, name, params);
  else openRoute(navigation, name, params);
}
