/*
 * Shows the home feed as one recycling list. buildHomeFeed splits the featured sections into
 * businesses, which go into the list's header below the stories, and rows, which renderRow draws
 * by type: a section title, a line of small cards or one large card. Titles start a search in
 * their category and cards open their ad. Pulling down calls the onRefresh of the parent, which
 * also supplies the data.
 */
import { useNavigation, useScrollToTop } from '@react-navigation/native';
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { AdSection, AppInitData } from '@/api/endpoints/AppInitData';
import type { ItemCardData } from '@/api/endpoints/ItemCardData';
import { FollowedScrollView } from '@/frames/FollowedScrollView';
import { PullToRefresh } from '@/frames/PullToRefresh';
import { useNavBar } from '@/frames/useNavBar';
import { useTabBar } from '@/frames/useTabBar';
import type { Navigation } from '@/routing/openRoute';
import { showPost } from '@/routing/showPost';
import { startSearch } from '@/routing/startSearch';
import { ItemPreviewCard } from '@/screens/ad/cards/ItemPreviewCard';
import { BUSINESS_BAND_HEIGHT, BusinessBand } from './BusinessBand';
import { buildHomeFeed, type HomeFeedRow } from './buildHomeFeed';
import { SectionTitle } from './SectionTitle';
import { StoryBand } from './StoryBand';

type HomeFeedProps = Pick<AppInitData, 'featured' | 'stories'> & { onRefresh: () => Promise<unknown> };

/** Stories, business pages and the featured ads. */
export function HomeFeed({ featured, stories, onRefresh }: HomeFeedProps) {
  const { top } = useSafeAreaInsets();
  const { largeHeaderHeight } = useNavBar();
  const { tabBarHeight } = useTabBar();
  const navigation = useNavigation<Navigation>();
  // The list and useScrollToTop share this ref, so pressing the tab that is already open scrolls
  // the feed to its top.
  const listRef = useRef<FlashListRef<HomeFeedRow>>(null);
  const [isRefreshing, setIsRefreshing] = useState(false);
  useScrollToTop(listRef);
  // Keep this below the hooks: elsewhere, React's compiler doesn't memoize it, and each render draws the whole feed.
  const { businesses, rows } = buildHomeFeed(featured);

  // The indicator has its own state, so it shows only for a pull and not when the parent loads
  // data for another reason.
  const refresh = async () => {
    setIsRefreshing(true);
    await onRefresh();
    setIsRefreshing(false);
  };

  // The search takes a category as a pair, the title first and the id second.
  const openSection = ({ title = '', id = '' }: AdSection) => startSearch(navigation, { c: [title, id] });

  // The key also matters for a single large card: when the list reuses a cell for another ad, the
  // card is mounted anew and keeps no state of the previous one.
  const renderCard = (item: ItemCardData, size: 'small' | 'large') => (
    <ItemPreviewCard key={item.id} size={size} item={item} onPress={() => showPost(navigation, item)} />
  );

  const renderRow = ({ item: row }: { item: HomeFeedRow }) => {
    switch (row.type) {
      case 'header':
        // A section without a title still has its header row, but the row draws nothing.
        return row.section.title ? (
          <SectionTitle title={row.section.title} onPress={() => openSection(row.section)} />
        ) : null;
      case 'row':
        return <View style={styles.row}>{row.items.map((item) => renderCard(item, 'small'))}</View>;
      case 'item':
        return renderCard(row.item, 'large');
    }
  };

  // The item types make the list reuse cells only among rows of one kind. Headers are keyed by
  // their section where it has a key, other rows by position, as in 'row-3'. The refresh indicator
  // must clear the header: with a header of 50 and an inset of 24, it sits at 74, and on Android
  // at 159.
  return (
    <FlashList
      ref={listRef}
      data={rows}
      renderItem={renderRow}
      getItemType={({ type }) => type}
      keyExtractor={(row, position) => `${row.type}-${(row.type === 'header' && row.section.key) || position}`}
      ListHeaderComponent={
        <>
          <StoryBand stories={stories} />
          {businesses.length ? (
            businesses.map((section, position) => <BusinessBand key={position} section={section} />)
          ) : (
            <View style={styles.noBusinesses} />
          )}
        </>
      }
      renderScrollComponent={FollowedScrollView}
      scrollEventThrottle={32}
      drawDistance={Platform.OS === 'ios' ? 5000 : 250}
      contentContainerStyle={{ paddingTop: 30, paddingBottom: tabBarHeight }}
      refreshControl={
        <PullToRefresh
          tintColor="#ccc"
          colors={['#ccc']}
          refreshing={isRefreshing}
          onRefresh={refresh}
          progressViewOffset={largeHeaderHeight + top + (Platform.OS === 'android' ? 85 : 0)}
        />
      }
    />
  );
}

/**
 * The empty view is as high as one band, so the ads start at the same height with no businesses as
 * with one section of them.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 4, paddingHorizontal: 12 },
  noBusinesses: { height: BUSINESS_BAND_HEIGHT },
});
