/*
 * Gives the settings menu its page: the scroll view, the header and the background.
 * `SettingsItems` has no scroll view of its own.
 */
import { NavBarScrollView } from '@/frames/NavBarScrollView';
import { useTabBar } from '@/frames/useTabBar';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import SettingsItems from './SettingsItems';

export default function SettingsScreen() {
  const { colors } = useAppTheme();
  const { tabBarHeight } = useTabBar();
  const headerStyle = { paddingBottom: 12 };

  // The tab bar's height is added at the bottom, so the footer can scroll clear of it.
  return (
    <NavBarScrollView
      backgroundColor={colors.bgSecondary}
      containerStyle={headerStyle}
      largeHeaderStyle={headerStyle}
      navBarTitleType="h-2xl"
      contentContainerStyle={{ paddingBottom: 30 + tabBarHeight }}
    >
      <SettingsItems />
    </NavBarScrollView>
  );
}
