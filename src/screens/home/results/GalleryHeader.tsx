/*
 * Builds the part of the results gallery that scrolls above the regular ads. `ResultGallery`
 * passes it to its list as the header, and as the list lays out just the regular ads, the top ones
 * are arranged here in a wrapping row. A tap on a top ad goes through the same `onPress` as one on
 * a regular ad.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { ItemCardData } from '@/api/endpoints/ItemCardData';
import type { SectionItemsOptions } from '@/api/endpoints/SectionItemsReply';
import { ItemPreviewCard } from '@/screens/ad/cards/ItemPreviewCard';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';

type GalleryHeaderProps = {
  /**
   * If missing or empty, the coloured block goes away with its title.
   */
  top?: ItemCardData[];
  options: Pick<SectionItemsOptions, 'noThumbUrl'>;
  onPress: (item: ItemCardData) => void;
};

/** Shown above the gallery: the top ads, if there are any, and the title of the regular ones. */
export function GalleryHeader({ top, options, onPress }: GalleryHeaderProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();

  return (
    <>
      {!!top?.length && (
        <View style={[styles.top, { backgroundColor: colors.bgTop }]}>
          <Title text={t('top_ads')} isFirst />
          {top.map((item, index) => (
            <View key={item.id} style={index % 2 === 0 && styles.evenCard}>
              <ItemPreviewCard item={item} options={options} onPress={() => onPress(item)} />
            </View>
          ))}
        </View>
      )}
      <Title text={t('regular_ads')} />
    </>
  );
}

/**
 * The full width gives the title a line of its own in the wrapping row; otherwise the first card
 * could stand beside it.
 */
const Title = ({ text, isFirst }: { text: string; isFirst?: boolean }) => (
  <View style={[styles.titleRow, isFirst && styles.firstTitle]}>
    <TextWrapper color="text" accessibilityRole="header" style={styles.title}>
      {text}
    </TextWrapper>
  </View>
);

/**
 * With two cards in a row, the 12 on both sides of the first makes the outer margin and the gap,
 * so the second needs no padding.
 */
const styles = StyleSheet.create({
  top: { flexDirection: 'row', flexWrap: 'wrap', paddingBottom: 6, marginBottom: 32 },
  evenCard: { paddingHorizontal: 12 },
  titleRow: { width: '100%' },
  firstTitle: { paddingTop: 16 },
  title: { paddingLeft: 12, paddingBottom: 12, fontSize: 16, fontWeight: '700' },
});
