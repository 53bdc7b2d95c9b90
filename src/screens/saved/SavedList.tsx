/*
 * Draws the body shared by the lists of saved ads, users and searches from what `useSavedList`
 * returns. `RequestContent` passes on the ids and rows, the ids decide what is drawn and in which
 * order, and the caller decides how a row and the empty page look.
 */
import type { ReactElement } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { Saved } from '@/api/endpoints/SavedRows';
import { EmptyElement } from '@/frames/EmptyElement';
import { EmptySearchResultsIcon } from '@/frames/EmptySearchResultsIcon';
import { RequestContent } from '@/frames/RequestContent';
import { SwipeableList } from '@/frames/swipe/SwipeableList';
import { useTabBar } from '@/frames/useTabBar';
import { AddNoteIcon } from './AddNoteIcon';
import { FilterHeaderComponent } from './FilterHeaderComponent';
import type { useSavedList } from './useSavedList';

type SavedListProps<Row extends Saved> = {
  /**
   * Typed as the hook's own result, so that a change there is checked here too.
   */
  list: ReturnType<typeof useSavedList<Row>>;
  /** Must not capture `list`, which is new at each visit: destructure it first, otherwise all rows are redrawn. */
  renderRow: (row: Row) => ReactElement;
  /** Shown if nothing is saved. */
  empty: ReactElement;
};

/** A saved list; swiping a row shows the button for a note. */
export function SavedList<Row extends Saved>({ list, renderRow, empty }: SavedListProps<Row>) {
  const { t } = useTranslation();
  const { tabBarHeight } = useTabBar();
  // Taken out first, so that `getButtons` captures this function and not `list`.
  const { editNote } = list;
  const renderItem = ({ item }: { item: Row }) => renderRow(item);
  // Has to return as many buttons as `numRightButtons` says, now 1.
  const getButtons = () => [{ image: AddNoteIcon, accessibilityLabel: t('add_note'), onPress: editNote }];

  // With ids, the rows are drawn in that order and an id without a row is skipped: ids 3, 7 and 9
  // with no row for 7 give two rows. Without ids but with a filter that hides everything, the
  // filter bar stays, so that the choice can be undone. Otherwise `empty` is shown. Swiped rows
  // are closed while the screen is out of focus.
  return (
    <RequestContent request={list.request}>
      {({ ids, rows }) =>
        ids.length ? (
          <View style={styles.fill}>
            <FilterHeaderComponent {...list.header} />
            <SwipeableList
              data={ids.flatMap((id) => rows[id] ?? [])}
              renderItem={renderItem}
              numRightButtons={1}
              rightButtons={getButtons}
              closeSwipeables={!list.isFocused}
              contentContainerStyle={{ paddingBottom: tabBarHeight }}
            />
          </View>
        ) : list.isFilteredOut ? (
          <View style={[styles.fill, { paddingBottom: tabBarHeight }]}>
            <FilterHeaderComponent {...list.header} />
            <EmptyElement icon={<EmptySearchResultsIcon />} title={t('empty_search_results_title')} />
          </View>
        ) : (
          <View style={[styles.fill, { paddingBottom: tabBarHeight }]}>{empty}</View>
        )
      }
    </RequestContent>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
