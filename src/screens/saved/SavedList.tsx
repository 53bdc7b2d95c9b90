import type { ReactElement } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { Saved } from '@/api/endpoints/SavedRows';
import { RequestContent } from '@/frames/RequestContent';
import { SwipeableList } from '@/frames/swipe/SwipeableList';
import { useTabBar } from '@/frames/useTabBar';
import { AddNoteIcon } from './AddNoteIcon';
import { FilterHeaderComponent } from './FilterHeaderComponent';
import type { useSavedList } from './useSavedList';

type SavedListProps<Row extends Saved> = {
  list: ReturnType<typeof useSavedList<Row>>;
  renderRow: (row: Row) => ReactElement;
  /** In place of a list without rows. */
  empty: ReactElement;
};

/** What someone has saved, with a place for a note behind each row. */
export function SavedList<Row extends Saved>({ list, renderRow, empty }: SavedListProps<Row>) {
  const { t } = useTranslation();
  const { tabBarHeight } = useTabBar();

  return (
    <RequestContent request={list.request}>
      {({ ids, rows }) =>
        ids.length ? (
          <View style={styles.fill}>
            <FilterHeaderComponent {...list.header} />
            <SwipeableList
              data={ids}
              renderItem={({ item: id }) => (id in rows ? renderRow(rows[id]) : null)}
              numRightButtons={1}
              rightButtons={(id) => [
                { image: AddNoteIcon, accessibilityLabel: t('add_note'), onPress: () => list.editNote(rows[id]) },
              ]}
              closeSwipeables={!list.isFocused}
              contentContainerStyle={{ paddingBottom: tabBarHeight }}
            />
          </View>
        ) : (
          <View style={[styles.fill, { paddingBottom: tabBarHeight }]}>{empty}</View>
        )
      }
    </RequestContent>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
