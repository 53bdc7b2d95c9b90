import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTabBar } from './useTabBar';

type Navigation = NavigationProp<ParamListBase>;

function isInTab(navigation: Navigation): boolean {
  const parent = navigation.getParent<Navigation>();
  return !!parent && (parent.getState().type === 'tab' || isInTab(parent));
}

/** What lies over the lower end of the screen: the tab bar, or over the tabs only the edge of the phone. */
export function useBottomEdge() {
  const { tabBarHeight } = useTabBar();
  const { bottom } = useSafeAreaInsets();
  return isInTab(useNavigation<Navigation>()) ? tabBarHeight : bottom;
}
