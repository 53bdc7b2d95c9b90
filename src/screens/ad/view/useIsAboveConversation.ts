import { useNavigationState, useRoute } from '@react-navigation/native';
import { useRouteParams } from '@/routing/useRouteParams';

/** Whether the ad was opened from a conversation that lies beneath it still: those go with their session. */
export function useIsAboveConversation() {
  const { key } = useRoute();
  const { isFromMessageTab } = useRouteParams<'ItemViewScreen'>();
  const beneath = useNavigationState(({ routes }) => routes[routes.findIndex((route) => route.key === key) - 1]?.name);
  return !!isFromMessageTab && beneath === 'MessageViewScreen';
}
