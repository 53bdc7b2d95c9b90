/*
 * Lays out a story's ads either as a single grid or as titled sections that a tab can narrow down.
 * Both are vertical lists that take the caller's scroll props and carry the story's header inside
 * them, so it scrolls away with the ads. Both draw their ads through `StoryAd`, which opens one on
 * press.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { FlatList, type FlatListProps, StyleSheet, View } from 'react-native';
import type { ItemCardData } from '@/api/endpoints/ItemCardData';
import type { StorySection } from '@/api/endpoints/StoryData';
import { galleryItemSizes } from '@/common/galleryItemSizes';
import { ContainerElement } from '@/frames/ContainerElement';
import type { Navigation } from '@/routing/openRoute';
import { showPost } from '@/routing/showPost';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { themeSection } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useFrameSize } from '@/ui/useFrameSize';
import { GalleryItem } from '../cards/GalleryItem';

/**
 * None of these props depends on the item type, so `unknown` lets a list of ads and a list of
 * sections share them.
 */
type Scrolling = Pick<FlatListProps<unknown>, 'onScroll' | 'scrollEventThrottle' | 'bounces' | 'overScrollMode'>;

/** The ads of a story as one grid. */
export function StoryGrid({ ads, header, ...scrolling }: Scrolling & { ads: ItemCardData[]; header: ReactElement }) {
  const { dark } = useAppTheme();
  const { GALLERY_ITEM_NUM_COLUMNS } = galleryItemSizes(useFrameSize().width);

  // `FlatList` can't change `numColumns` while mounted, so the count is also the key: when a new
  // frame width changes it, a fresh list is mounted and starts from the top. `columnWrapperStyle`
  // is allowed only with more than one column.
  return (
    <FlatList
      {...scrolling}
      key={GALLERY_ITEM_NUM_COLUMNS}
      data={ads}
      numColumns={GALLERY_ITEM_NUM_COLUMNS}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <StoryAd item={item} />}
      ListHeaderComponent={header}
      ListHeaderComponentStyle={styles.header}
      columnWrapperStyle={styles.row}
      contentContainerStyle={styles.grid}
      style={themeSection[Number(dark)]}
    />
  );
}

/** The ads of a story in titled sections; a chosen tab leaves only the sections with its title. */
export function StorySections({
  sections,
  selectedTab,
  header,
  ...scrolling
}: Scrolling & { sections: StorySection[]; selectedTab?: string; header: ReactElement }) {
  // Sections without ads are dropped, so that no title stands over an empty space. Without a
  // selected tab all the others stay, and sections that share the chosen title stay together.
  const shown = sections.filter(({ title, data }) => data?.length && (!selectedTab || title === selectedTab));

  // Each row is a whole section with all its ads, so the list virtualises by section and not by
  // ad. A section without a key is told apart by its title, and by its index only if that is
  // missing too.
  return (
    <FlatList
      {...scrolling}
      data={shown}
      keyExtractor={({ key, title }, index) => key ?? title ?? String(index)}
      renderItem={({ item: { title, data } }) => (
        <ContainerElement borderTop borderBottom style={styles.section}>
          <TextWrapper color="text" accessibilityRole="header" numberOfLines={2} style={styles.title}>
            {title}
          </TextWrapper>
          <View style={styles.ads}>
            {data?.map((item) => (
              <StoryAd key={item.id} item={item} />
            ))}
          </View>
        </ContainerElement>
      )}
      ListHeaderComponent={header}
      contentContainerStyle={styles.sections}
    />
  );
}

/**
 * A component of its own because it calls a hook for each ad, which a plain `renderItem` callback
 * couldn't do.
 */
function StoryAd({ item }: { item: ItemCardData }) {
  const navigation = useNavigation<Navigation>();
  return (
    <GalleryItem item={item} onPress={() => showPost(navigation, item, { categoryId: '-1', noRelatedInfo: true })} />
  );
}

const styles = StyleSheet.create({
  header: { marginBottom: 16 },
  row: { justifyContent: 'center' },
  grid: { paddingBottom: 16 },
  sections: { paddingBottom: 60 },
  section: { marginBottom: 20, paddingTop: 16 },
  title: { marginHorizontal: 16, marginBottom: 12, fontSize: 20, fontWeight: '600' },
  ads: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
});
