/*
 * Shows other ads under a heading, as a grid of preview cards or as a list. The server's data
 * chooses the layout and the heading. Each ad is first reshaped into a card, and that same card is
 * both drawn and handed to openAd, so the next screen can show it before its own request is
 * answered.
 */
import { StyleSheet, View } from 'react-native';
import type { ItemCardData } from '@/api/endpoints/ItemCardData';
import type { ItemViewData } from '@/api/endpoints/ItemViewData';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { themeSection } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { ItemPreviewCard } from '../cards/ItemPreviewCard';
import { ListItem } from '../cards/ListItem';

type RelatedAdsProps = NonNullable<ItemViewData['related']> & {
  noThumbUrl?: string;
  /**
   * Gets the reshaped ad, with its picture in `thumb`.
   */
  openAd: (ad: ItemCardData) => void;
};

export function RelatedAds({ name, galleryView, data = [], noThumbUrl, openAd }: RelatedAdsProps) {
  const { dark } = useAppTheme();
  const section = themeSection[Number(dark)];
  // These ads carry their picture in `photo`, whereas the ad screen takes its preview from
  // `thumb`. The assignment comes after the spread, so it replaces a `thumb` that the ad may
  // already have.
  const ads = data.map((ad) => ({ ...ad, thumb: ad.photo }));
  // Without ads not even the heading is drawn.
  if (!ads.length) return null;

  // Only the number 1 gives the grid; any other value, or none, gives the list. noThumbUrl reaches
  // just the grid's cards. The ids serve as keys, so they have to be unique within the block.
  return (
    <View style={[styles.block, { backgroundColor: section.backgroundColor }]}>
      <TextWrapper accessibilityRole="header" color="text" style={styles.name}>
        {name}
      </TextWrapper>
      {galleryView === 1 ? (
        <View style={[styles.grid, section]}>
          {ads.map((ad) => (
            <ItemPreviewCard key={ad.id} item={ad} options={{ noThumbUrl }} onPress={() => openAd(ad)} />
          ))}
        </View>
      ) : (
        <View style={[styles.list, section]}>
          {ads.map((ad) => (
            <ListItem key={ad.id} item={ad} onPress={() => openAd(ad)} />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginTop: 4, paddingTop: 16 },
  name: { fontSize: 18, fontWeight: '700', lineHeight: 24, marginHorizontal: 14 },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: 12,
    paddingTop: 16,
    paddingBottom: 6,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  list: {
    gap: 12,
    marginTop: 8,
    paddingTop: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
});
