/*
 * Shows search results in sections as one flat list. getRows turns the sections into header and ad
 * rows, and the list draws each by the field it carries. Paging is left to useResultListProps,
 * apart from the footer, which shows whether more is loading.
 */
import { FlashList } from '@shopify/flash-list';
import { StyleSheet } from 'react-native';
import type { ItemCardData } from '@/api/endpoints/ItemCardData';
import type { ResultSection } from '@/api/endpoints/SectionItemsReply';
import { BorderElement } from '@/screens/account/BorderElement';
import { ListItem } from '@/screens/ad/ListItem';
import { LoadingMore } from '@/screens/ad/LoadingMore';
import { TextWrapper } from '@/ui/TextWrapper';
import { useAppTheme } from '@/ui/useAppTheme';
import { type PagedList, useResultListProps } from './useResultListProps';

type ResultListProps = PagedList & { sections: ResultSection[]; onPress: (item: ItemCardData) => void };

type Header = Pick<ResultSection, 'title' | 'highlight'>;
/**
 * Each kind names the other's field as undefined, so both can be destructured and testing one
 * tells TypeScript which kind it is.
 */
type Row = { header: Header; ad?: undefined } | { ad: ItemCardData; header?: undefined };

/**
 * Two sections with two ads and one ad give five rows: header, ad, ad, header, ad. An empty
 * section still gives its header.
 */
const getRows = (sections: ResultSection[]): Row[] =>
  sections.flatMap(({ data, ...header }) => [{ header }, ...data.map((ad) => ({ ad }))]);

export function ResultList({ sections, onPress, ...paging }: ResultListProps) {
  // These are spread first, so the props written out below win over any of the same name.
  const listProps = useResultListProps(paging);

  return (
    <FlashList
      {...listProps}
      data={getRows(sections)}
      getItemType={({ ad }) => (ad ? 'ad' : 'header')}
      ListFooterComponent={<LoadingMore active={paging.isLoadingMore} />}
      renderItem={({ item: { ad, header } }) => {
        if (header) return <SectionHeader {...header} />;
        // An ad without an id can't be opened; it draws nothing but keeps its row in the data.
        return ad.id ? <ListItem item={ad} onPress={() => onPress(ad)} /> : null;
      }}
    />
  );
}

function SectionHeader({ title, highlight }: Header) {
  const { colors } = useAppTheme();
  // A section without a title still has a header row, which then draws nothing.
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
