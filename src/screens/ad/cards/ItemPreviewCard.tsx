/*
 * Adds to the shared grid card what depends on the ad and the store: a coloured frame for the
 * bonus highlight, and a "viewed" mark for ads found among the recent ones.
 */
import { StyleSheet } from 'react-native';
import { CardHighlightEnum } from '@/common/enums';
import { useAppSelector } from '@/store/hooks';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { GridCard, type GridCardProps } from './GridCard';

/** An ad as a card of a grid, small or large. */
export function ItemPreviewCard(props: GridCardProps) {
  const { id, highlight } = props.item;
  const styles = useStyles(makeStyles);
  const isViewed = useAppSelector(({ recentAds }) => id in recentAds.ads);

  // `Number` lets a highlight that arrives as a numeric string match too. A failed condition
  // passes `false`, which the card treats as no frame or no mark.
  return (
    <GridCard
      {...props}
      smallTitleSize={16}
      frameStyle={Number(highlight) === CardHighlightEnum.Bonus && styles.bonus}
      viewedMark={isViewed && { fontSize: 14, style: styles.viewed }}
    />
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    bonus: { borderRadius: 8, backgroundColor: colors.controlBrand200 },
    viewed: { borderRadius: 8, backgroundColor: '#1A1D3E' },
  });
