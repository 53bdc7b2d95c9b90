/*
 * Turns a rating into a row of five stars, with the number of reviews beside or below it. The row
 * is one image to screen readers, labelled with the formatted rating, so the single stars aren't
 * read out. Without a rating nothing is drawn, not even the review count, unless `alwaysShow` is
 * set.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatRating } from '@/common/formatRating';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { EmptyStarIcon } from './EmptyStarIcon';
import { FullStarIcon } from './FullStarIcon';
import { HalfStarIcon } from './HalfStarIcon';

type StarRatingProps = {
  /** 0 to 5, with fractions. */
  rating?: number;
  /**
   * At 0, the default, the count is left out.
   */
  numRatings?: number;
  /** Shows empty stars if there is no rating yet. */
  alwaysShow?: boolean;
  /** Shows the number of reviews beside the stars, not below. */
  horizontal?: boolean;
};

export function StarRating({ rating = 0, numRatings = 0, alwaysShow, horizontal }: StarRatingProps) {
  const { t } = useTranslation();
  // Stays below the hook, since hooks must run in the same order on each render.
  if (!rating && !alwaysShow) return null;
  // A rating of 3.7 gives 3 here: stars 0 to 2 are full, star 3 is filled to 0.7, and star 4 is
  // empty.
  const whole = Math.floor(rating);

  return (
    <View style={horizontal && styles.row}>
      <View
        accessible
        accessibilityRole="image"
        accessibilityLabel={t('stars_of_five', { rating: formatRating(rating) })}
        style={styles.stars}
      >
        {[0, 1, 2, 3, 4].map((star) => {
          if (star < whole) return <FullStarIcon key={star} />;
          // Without the second test, a rating of exactly 3 would draw a part-filled star of width
          // 0 instead of the empty one.
          if (star === whole && rating > whole) return <HalfStarIcon key={star} fillPercentage={rating - whole} />;
          return <EmptyStarIcon key={star} />;
        })}
      </View>
      {numRatings > 0 && (
        <TextWrapper numberOfLines={1} color="light" style={horizontal ? styles.countBeside : styles.count}>
          {numRatings} {t(numRatings > 1 ? 'review_cnt_plural' : 'review_cnt_singular')}
        </TextWrapper>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  stars: { flexDirection: 'row', justifyContent: 'center', gap: 2, marginBottom: 2 },
  count: { fontSize: 14, marginTop: 4, textAlign: 'center' },
  countBeside: { fontSize: 14, marginLeft: 8, flexShrink: 1 },
});
