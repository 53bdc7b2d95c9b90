import { useNavigationState, useRoute } from '@react-navigation/native';
import { useRouteParams } from '@/routing/useRouteParams';

/** Whether the conversation that the ad was opened from is still beneath it; it closes with the session. */
export function useIsAboveConversation() {
  const { key } = useRoute();
  const { isFromMessageTab } = useRouteParams<'ItemViewScreen'>();
  const beneath = useNavigationState(({ routes }) => routes[routes.findIndex((route) => route.key === key) - 1]?.name);
  return !!isFromMessageTab && beneath === 'MessageViewScreen';
}
