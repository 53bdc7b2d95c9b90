import { useOpenRoute } from '@/routing/openRoute';
import { useEnding } from '@/routing/useEnding';

type OpenRoute = ReturnType<typeof useOpenRoute>;

/** Opens the next step of a flow, unless people have gone back during the request. */
export function useNextStep() {
  const end = useEnding();
  const openRoute = useOpenRoute();
  return ((...route: Parameters<OpenRoute>) => end(() => openRoute(...route))) as OpenRoute;
}
