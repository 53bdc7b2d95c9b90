import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTabBar } from './useTabBar';

type Navigation = NavigationProp<ParamListBase>;

function isInTab(navigation: Navigation): boolean {
  const parent = navigation.getParent<Navigation>();
  return !!parent && (parent.getState().type === 'tab' || isInTab(parent));
}

/** In pixels: how much of the screen the tab bar covers at the bottom; outside the tabs only the safe area counts. */
export function useBottomEdge() {
  const { tabBarHeight } = useTabBar();
  const { bottom } = useSafeAreaInsets();
  return isInTab(useNavigation<Navigation>()) ? tabBarHeight : bottom;
}
