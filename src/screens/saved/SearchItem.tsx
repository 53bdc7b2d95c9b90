/*
 * Draws one saved search: icon, title, optional subtitle, number of new ads and note, with the
 * heart on top at the right. The row is one pressable area that passes a press to `onPress` unless
 * the list is being swiped. The heart lies beside that area and not inside it, so it takes its own
 * presses.
 */
import { StyleSheet, View } from 'react-native';
import type { SavedSearch } from '@/api/endpoints/SavedRows';
import { useSwipeContext } from '@/frames/swipe/useSwipeContext';
import { PostSavedButton } from '@/screens/ad/cards/PostSavedButton';
import { UserNote } from '@/screens/ad/cards/UserNote';
import { CAction } from '@/ui/buttons/CAction';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { NewSavedAds } from './NewSavedAds';
import SavedSearchIcon from './saved_search.svg';

type SearchItemProps = { item: SavedSearch; onPress: () => void };

/** A saved search as a row. */
export function SearchItem({ item, onPress }: SearchItemProps) {
  const { colors } = useAppTheme();
  // Undefined outside a swipeable list, in which case a press always counts. The ref is read at
  // the moment of the press, so a swipe needs no redraw to block it.
  const swipe = useSwipeContext();

  // A `num_new` of "5+" becomes "5 ", which `NewSavedAds` can still read as the number 5 before it
  // adds its own plus. A 0 is passed on unchanged and draws no pill.
  return (
    <View>
      <CAction
        event="savedSearchShow"
        noFeedback
        onPress={() => !swipe?.isSwipingRef.current && onPress()}
        style={[styles.row, { backgroundColor: colors.bgPrimary }]}
      >
        <SavedSearchIcon width={20} height={20} color={colors.text100} style={styles.icon} />
        <View style={styles.column}>
          <TextWrapper color="text" style={styles.title}>
            {item.title}
          </TextWrapper>
          {!!item.subtitle && (
            <TextWrapper color="light" style={styles.subtitle}>
              {item.subtitle}
            </TextWrapper>
          )}
          <NewSavedAds ads={item.num_new && String(item.num_new).replace('+', ' ')} style={styles.news} />
          <UserNote note={item.user_note} />
        </View>
      </CAction>
      <PostSavedButton type="search" item={item} style={styles.heart} />
    </View>
  );
}

/**
 * The row's right padding has 32 extra, so that long titles end before the heart, which is itself
 * 16 from the edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', padding: 16, paddingRight: 16 + 32 },
  icon: { marginTop: 6 },
  column: { flex: 1, justifyContent: 'center', marginHorizontal: 10 },
  title: { fontSize: 14, fontWeight: '500' },
  subtitle: { fontSize: 12, marginTop: 6 },
  news: { marginTop: 6 },
  heart: { top: 16, right: 16 },
});
