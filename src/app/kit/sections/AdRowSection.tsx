/*
 * Shows ads from `useSomeAds` as list rows, each changed by the entry of `kinds` at the same
 * position. With fewer ads than entries, the last looks are left out; ads beyond the last entry
 * aren't drawn.
 */
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import type { ItemCardData } from '@/api/endpoints/ItemCardData';
import type { Navigation } from '@/routing/openRoute';
import { showPost } from '@/routing/showPost';
import { ListItem } from '@/screens/ad/cards/ListItem';
import { useSomeAds } from '../useSomeAds';

/**
 * Shared by two rows, so that the same label can be compared with and without `status: 9`.
 */
const label = { text: 'Urgent', color: '#FFFFFF', bg: '#F83843' };

/** Properties that change the look of an ad, for each row. */
const kinds: (Partial<ItemCardData> & { cardType?: 'large' })[] = [
  { labels: [label] },
  { highlight: 1, old_price: '1,250,000 ֏', price_diff: '50,000 ֏', price_sign: 1 },
  { highlight: 2, old_price: '900,000 ֏', price_diff: '5,000 ֏', price_sign: 0, subtitle: 'With a second line' },
  { status: 9, labels: [label] },
  { status: 10, title: 'Toyota Camry, 2015 hybrid', category_id: 42, user_note: 'Asked, still waiting' },
  { thumb: '' },
  { cardType: 'large', user_note: 'Call after six' },
  { cardType: 'large', thumb_type: 'logo' },
  { cardType: 'large', thumb_type: 'person', status: 9 },
];

export default function AdRowSection() {
  const navigation = useNavigation<Navigation>();
  const ads = useSomeAds();

  // Cancels the section screen's padding of 20, so that the rows reach its edges.
  return (
    <View style={{ marginHorizontal: -20 }}>
      {ads.slice(0, kinds.length).map((ad, i) => {
        // `cardType` is a property of the row component and not of the ad, so it is split off
        // before the rest is merged. This way it doesn't reach `showPost` with the item either.
        const { cardType, ...more } = kinds[i];
        const item = { ...ad, ...more };
        return <ListItem key={ad.id} item={item} cardType={cardType} onPress={() => showPost(navigation, item)} />;
      })}
    </View>
  );
}
