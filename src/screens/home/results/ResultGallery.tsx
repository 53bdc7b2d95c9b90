/*
 * Lays out the regular ads in a grid of recycled cards, with the top ads above and the loading
 * sign below. The number of columns follows from the frame's width.
 */
import { FlashList } from '@shopify/flash-list';
import { StyleSheet, View } from 'react-native';
import type { ItemCardData } from '@/api/endpoints/ItemCardData';
import type { SectionItemsOptions } from '@/api/endpoints/SectionItemsReply';
import { galleryItemSizes } from '@/common/galleryItemSizes';
import { ItemPreviewCard } from '@/screens/ad/cards/ItemPreviewCard';
import { LoadingMore } from '@/frames/LoadingMore';
import { useFrameSize } from '@/ui/useFrameSize';
import { GalleryHeader } from './GalleryHeader';
import { type PagedList, useResultListProps } from './useResultListProps';

/**
 * `top` is kept apart from `ads` because it goes into the header and isn't part of the list's
 * data.
 */
type ResultGalleryProps = PagedList & {
  ads: ItemCardData[];
  top: ItemCardData[];
  options?: SectionItemsOptions;
  onPress: (item: ItemCardData) => void;
};

/**
 * Whatever isn't taken out by name is left in `paging` and goes to `useResultListProps`, so new
 * fields of `PagedList` get there without a change here.
 */
export function ResultGallery({ ads, top, options, onPress, ...paging }: ResultGalleryProps) {
  const { width } = useFrameSize();
  const listProps = useResultListProps(paging);
  // Only this option is passed on: each page brings a new `options` object, which would redraw all cards.
  const noThumbUrl = options?.noThumbUrl;
  const cardOptions = { noThumbUrl };

  // An ad without an `id` draws nothing but keeps its cell, so the ads after it stay in their
  // columns.
  return (
    <FlashList
      {...listProps}
      data={ads}
      numColumns={galleryItemSizes(width).GALLERY_ITEM_NUM_COLUMNS}
      // A card is reused only for an ad with the same layout.
      getItemType={({ photos, size }) => `${size ?? ''}${photos && photos.length > 1 ? 'photos' : 'photo'}`}
      ListHeaderComponent={<GalleryHeader top={top} options={cardOptions} onPress={onPress} />}
      ListFooterComponent={<LoadingMore active={paging.isLoadingMore} />}
      renderItem={({ item, index }) =>
        item.id ? (
          <View style={index % 2 === 0 ? styles.even : styles.odd}>
            <ItemPreviewCard item={item} options={cardOptions} onPress={() => onPress(item)} />
          </View>
        ) : null
      }
    />
  );
}

/**
 * In two columns, even positions are on the left with the outer margin of 12, and odd ones are on
 * the right with a gap of 6.
 */
const styles = StyleSheet.create({
  even: { flexDirection: 'row', paddingLeft: 12 },
  odd: { flexDirection: 'row', paddingLeft: 6 },
});
