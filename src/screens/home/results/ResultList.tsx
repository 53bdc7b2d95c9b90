/*
 * Turns sections of ads into one flat, virtualized list. Each section becomes a header row
 * followed by its ads, and the row itself tells which it is, as `isSection` checks for the fields
 * `data` and `key`. Paging and refreshing come in as props and pass through `useResultListProps`,
 * so no state is held here.
 */
import { FlashList } from '@shopify/flash-list';
import { StyleSheet } from 'react-native';
import type { ItemCardData } from '@/api/endpoints/ItemCardData';
import type { ResultSection } from '@/api/endpoints/SectionItemsReply';
import { BorderElement } from '@/ui/BorderElement';
import { ListItem } from '@/screens/ad/cards/ListItem';
import { LoadingMore } from '@/frames/LoadingMore';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { isSection } from './searchResults';
import { type PagedList, useResultListProps } from './useResultListProps';

type ResultListProps = PagedList & { sections: ResultSection[]; onPress: (item: ItemCardData) => void };

/** The section itself is the row of its header. No new objects are made, so a new page redraws no old rows. */
const getRows = (sections: ResultSection[]): (ResultSection | ItemCardData)[] =>
  sections.flatMap((section) => [section, ...section.data]);

export function ResultList({ sections, onPress, ...paging }: ResultListProps) {
  const listProps = useResultListProps(paging);

  // `listProps` is spread first, so the props below it win on a clash. Two sections with 3 and 2
  // ads give 7 rows. `getItemType` keeps recycled header views from being reused for ads, and the
  // other way round.
  return (
    <FlashList
      {...listProps}
      data={getRows(sections)}
      getItemType={(row) => (isSection(row) ? 'header' : 'ad')}
      ListFooterComponent={<LoadingMore active={paging.isLoadingMore} />}
      renderItem={({ item: row }) => {
        if (isSection(row)) return <SectionHeader title={row.title} highlight={row.highlight} />;
        // An ad without an id keeps its place in the data but draws nothing.
        return row.id ? <ListItem item={row} onPress={() => onPress(row)} /> : null;
      }}
    />
  );
}

function SectionHeader({ title, highlight }: Pick<ResultSection, 'title' | 'highlight'>) {
  const { colors } = useAppTheme();
  // A section without a title still has a row, which stays empty. The return must come after the
  // hook above, since hooks have to run in the same order on each draw.
  if (!title) return null;
  return (
    <BorderElement style={[styles.header, !!highlight && { backgroundColor: colors.bgTop }]}>
      <TextWrapper color="text" accessibilityRole="header" style={styles.title}>
        {title}
      </TextWrapper>
    </BorderElement>
  );
}

const styles = StyleSheet.create({
  header: { paddingLeft: 12 },
  title: { marginTop: 16, paddingBottom: 4, fontSize: 16, fontWeight: '700' },
});
