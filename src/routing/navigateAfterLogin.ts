import type { LoginRedirect } from '@/store/temporaryConfigSlice';
import { type Navigation, replaceRoute } from './openRoute';
import type { Id, RouteName } from './routeParams';

/** The ad or seller, loaded again with what it holds for the person who has just signed in. */
export type Reloaded = { conversation_sid?: Id; user?: { name?: string } };

/** Goes on with what a signed-out person was about to do: in a conversation that exists already, or on its own screen. */
export function navigateAfterLogin(navigation: Navigation, redirect: LoginRedirect, reloaded?: Reloaded | null) {
  const target = navigation.getParent() ?? navigation;
  if (reloaded?.conversation_sid) {
    const message = { sid: reloaded.conversation_sid };
    replaceRoute(target, 'MessageViewScreen', { message, navigationTitle: reloaded.user?.name });
  } else if (redirect.screen) {
    replaceRoute(target, redirect.screen as RouteName, redirect.params as never);
  }
}
