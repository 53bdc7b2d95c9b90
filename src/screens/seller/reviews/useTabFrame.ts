import { useNavigation } from '@react-navigation/native';
import { ITEM_TAB_HEIGHT } from '@/frames/topTabs/ItemTab';

/** Own reviews lie under a strip of tabs, or stand alone as a page that needs a bar. */
export function useTabFrame() {
  const isTab = useNavigation().getState()?.type === 'tab';
  return isTab ? { bar: false as const, room: { top: ITEM_TAB_HEIGHT } } : {};
}
