import { useNavigation } from '@react-navigation/native';
import { ITEM_TAB_HEIGHT } from '@/frames/topTabs/ItemTab';

/** The lists of own reviews are tabs, or single pages, which need a bar of their own. */
export function useTabFrame() {
  const isTab = useNavigation().getState()?.type === 'tab';
  return isTab ? { bar: false as const, room: { top: ITEM_TAB_HEIGHT } } : {};
}
