/*
 * Lays out an ad's title, category, price, location, videos and body in one themed section. The
 * same item is passed on to the price, the location and the body. It may hold just a few fields at
 * first, so the category and the videos join in once an item arrives that has them.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ItemViewData } from '@/api/endpoints/ItemViewData';
import { layoutAnimate } from '@/common/layoutAnimate';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { themeSection } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { ItemBody } from './ItemBody';
import { ItemLocation } from './ItemLocation';
import { ItemPrice } from './ItemPrice';
import { ItemVideos } from './ItemVideos';

type ItemViewProps = {
  /** Only what a card contains, until the rest is loaded. */
  item?: Partial<ItemViewData>;
};

/** The part of an ad below its photos. */
export function ItemView({ item }: ItemViewProps) {
  const { dark } = useAppTheme();
  // Number(false) is 0 and Number(true) is 1, so the light style has to stay first in the array
  // and the dark one second.
  const section = themeSection[Number(dark)];

  // Items are compared by identity, so a new object with equal fields animates too. The hook
  // stands above the early return because React needs the same hooks on each render.
  useEffect(() => layoutAnimate(), [item]);

  if (!item) return null;

  return (
    <View style={section}>
      <View style={styles.head}>
        <TextWrapper selectable accessibilityRole="header" color="text" style={styles.title}>
          {item.title}
        </TextWrapper>
        {!!item.category && (
          <TextWrapper color="light" style={styles.category}>
            {item.category}
          </TextWrapper>
        )}
        <ItemPrice item={item} />
      </View>
      <ItemLocation item={item} />
      {!!item.youtube_ids?.length && <ItemVideos ids={item.youtube_ids} />}
      <ItemBody item={item} />
    </View>
  );
}

const styles = StyleSheet.create({
  head: { paddingHorizontal: 16, paddingTop: 16, paddingBottom: 12 },
  title: { fontSize: 20, fontWeight: '500' },
  category: { fontSize: 12, fontWeight: '500', marginTop: 4 },
});
