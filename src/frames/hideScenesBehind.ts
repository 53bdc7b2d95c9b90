import type { ParamListBase, RouteProp, TabNavigationState } from '@react-navigation/native';
import { notInFront } from '@/platform/notInFront';

type Scene = {
  route: RouteProp<ParamListBase>;
  navigation: { getState: () => TabNavigationState<ParamListBase> };
};

/** For the options of tabs, which stay mounted behind the one in front. */
export function hideScenesBehind({ route, navigation }: Scene) {
  const { routes, index } = navigation.getState();
  return { sceneStyle: route.key === routes[index].key ? undefined : notInFront };
}
