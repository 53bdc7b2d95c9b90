/*
 * Draws a heart over the right end of the search field, filled or outlined. Whether it is on, what
 * screen readers say and what a press does all come from `useHeart`; this component just shows the
 * result.
 */
import { StyleSheet } from 'react-native';
import type { SavedSearch } from '@/api/endpoints/SavedRows';
import Heart from '@/screens/ad/view/heart_outline.svg';
import SelectedHeart from '@/screens/ad/cards/heart_selected.svg';
import { useHeart } from '@/screens/ad/cards/useHeart';
import { CAction } from '@/ui/buttons/CAction';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/** Saves the current search, or removes it from the saved ones. */
export function SavedSearchHeart({ savedSearch }: { savedSearch: SavedSearch }) {
  const { colors } = useAppTheme();
  const { isOn, accessibilityLabel, press } = useHeart('search', savedSearch);

  return (
    <CAction accessibilityLabel={accessibilityLabel} hitSlop={8} onPress={press} style={styles.heart}>
      {isOn ? (
        <SelectedHeart width={18} height={18} color={colors.accentRaspberry} />
      ) : (
        <Heart width={18} height={18} color={colors.text100} />
      )}
    </CAction>
  );
}

/**
 * The heart takes up 8 + 24 = 32 at the right edge, within the 40 that `SearchBar` keeps free of
 * text. `hitSlop` widens the touch area from 24 to 40.
 */
const styles = StyleSheet.create({
  heart: {
    position: 'absolute',
    right: 8,
    top: 0,
    bottom: 0,
    width: 24,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
