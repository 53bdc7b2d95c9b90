/*
 * Shows ads from `useSomeAds` as cards, each changed by one entry of `kinds`, so that the looks of
 * a card can be compared side by side. Ads and entries are paired by position: with three ads,
 * only the first three looks appear.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { ItemCardData } from '@/api/endpoints/ItemCardData';
import type { Navigation } from '@/routing/openRoute';
import { showPost } from '@/routing/showPost';
import { ItemPreviewCard } from '@/screens/ad/cards/ItemPreviewCard';
import { useSomeAds } from '../useSomeAds';

/** Properties that change the look of an ad, for each card. */
const kinds: Partial<ItemCardData>[] = [
  {},
  { photos: [], thumb_type: 'photo' },
  { highlight: 2 },
  { autoplay: 1 },
  { labels: undefined, label: { text: 'New', color: '#FFFFFF', bg: '#744BF0' }, preview_compat: 'Fits 12 models' },
  { photos: [], thumb: '', status: 9 },
  { size: 'large' },
  { size: 'large', highlight: 2 },
];

export default function AdCardSection() {
  const navigation = useNavigation<Navigation>();
  const ads = useSomeAds();

  return (
    <View style={styles.grid}>
      {ads.slice(0, kinds.length).map((ad, i) => {
        // The entry comes last, so it wins over the ad's own values. Even `labels: undefined`
        // does: it removes the labels that the ad came with.
        const item = { ...ad, ...kinds[i] };
        // A press passes on the changed ad, not the one that was loaded.
        return <ItemPreviewCard key={ad.id} item={item} onPress={() => showPost(navigation, item)} />;
      })}
    </View>
  );
}

/**
 * The margin of -20 cancels the horizontal padding that KitSectionScreen puts around a section.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 12, marginHorizontal: -20 },
});
