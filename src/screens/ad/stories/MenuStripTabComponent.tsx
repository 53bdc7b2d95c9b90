/*
 * Draws a horizontally scrolling row of tabs from a list of titles, or nothing when there are
 * none. It keeps no selection of its own: a press reports to `selectTab`, and the highlight moves
 * only once the parent passes the new title back as `selectedTab`.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { CAction } from '@/ui/buttons/CAction';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { getThemeOn } from './getThemeOn';

type MenuStripTabProps = {
  data?: string[];
  selectedTab?: string;
  /** Called without a tab when the selected one is pressed again. */
  selectTab: (tab?: string) => void;
  /** This and `tabTextColor` apply only to the selected tab. */
  tabBackgroundColor?: string;
  tabTextColor?: string;
};

/** The tabs of a story. */
export function MenuStripTabComponent({
  data,
  selectedTab,
  selectTab,
  tabBackgroundColor,
  tabTextColor,
}: MenuStripTabProps) {
  const theme = useAppTheme();
  const { colors } = theme;
  // Has to stay below the hook call, because hooks must run on every render, even one without
  // tabs.
  if (!data?.length) return null;

  // With `||`, an empty colour string falls back just like a missing one. A given text colour wins
  // over the one that `getThemeOn` finds for the custom fill.
  const selectedColors = {
    fill: tabBackgroundColor || colors.controlTabSelected,
    text: tabTextColor || getThemeOn(tabBackgroundColor, theme).colors.text100,
  };

  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.content}
    >
      {data.map((title) => {
        // The title is both identity and React key, so titles must be unique: two equal ones would
        // light up together.
        const isSelected = title === selectedTab;
        const look = isSelected ? selectedColors : { fill: colors.controlDefault, text: colors.textTabUnselected };
        return (
          <CAction
            key={title}
            accessibilityRole="tab"
            aria-selected={isSelected}
            onPress={() => selectTab(isSelected ? undefined : title)}
            style={[styles.tab, { backgroundColor: look.fill }]}
          >
            <KText type="p-md" style={{ color: look.text }}>
              {title}
            </KText>
          </CAction>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { marginTop: 6, marginBottom: 8 },
  content: { gap: 4, paddingHorizontal: 6 },
  tab: { paddingHorizontal: 16, paddingVertical: 8, borderRadius: 24 },
});
