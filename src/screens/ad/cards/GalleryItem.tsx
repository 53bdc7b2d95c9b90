/*
 * Draws an ad through `GridCard` with fixed small sizes, and marks it as viewed if its id is among
 * the recent ones.
 */
import { StyleSheet } from 'react-native';
import type { RecentAdsState } from '@/store/recentAdsSlice';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { GridCard, type GridCardProps } from './GridCard';

type GalleryItemProps = GridCardProps & {
  /** Marks the ads that the person has opened. */
  recentAds?: Pick<RecentAdsState, 'adIds'>;
  showViewedInfo?: boolean;
};

/** An ad as a card inside a story. */
export function GalleryItem({ recentAds, showViewedInfo = true, ...props }: GalleryItemProps) {
  const styles = useStyles(makeStyles);
  // Without `recentAds`, no ad counts as viewed.
  const isViewed = showViewedInfo && !!recentAds?.adIds.includes(props.item.id);

  // The fixed props follow the spread, so a caller can't override them.
  return (
    <GridCard
      {...props}
      smallTitleSize={14}
      smallStyle={styles.small}
      viewedMark={isViewed && { circleColor: '#0c0', fontSize: 11, style: styles.viewed }}
    />
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    small: { marginHorizontal: 8 },
    viewed: { borderRadius: 12, backgroundColor: colors.opacityLabel },
  });
