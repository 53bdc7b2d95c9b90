import { useNavigation } from '@react-navigation/native';
import { useOpenRoute } from '@/routing/openRoute';
import { whenInFront } from '@/routing/whenInFront';

type OpenRoute = ReturnType<typeof useOpenRoute>;

/** Opens the next step of a flow, unless people have gone back during the request. */
export function useNextStep() {
  const navigation = useNavigation();
  const openRoute = useOpenRoute();
  return ((...route: Parameters<OpenRoute>) => whenInFront(navigation, () => openRoute(...route))) as OpenRoute;
}
