/*
 * Draws a title with the overall rating and, below it, a bar for each star count from five down to
 * one. UserReviewsScreen passes breakdown, mode and rating from its latest list reply. The values
 * in `data` are used as percentages as they come; nothing is summed or scaled here.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { RatingSummary } from '@/api/endpoints/reviews';
import type { Id } from '@/api/replies';
import { StarRating } from '@/screens/ad/people/StarRating';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';

type RatingSummaryProps = { mode?: string; data: RatingSummary; rating?: Id };

/** The share of reviews with five stars, four stars and so on. */
export function RatingSummaryComponent({ mode, data, rating = '' }: RatingSummaryProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  // Stands below the hooks, so that they run in the same order when the mode changes between
  // renders.
  if (mode !== 'percent') return null;

  return (
    <View style={styles.summary}>
      <TextWrapper color="text" style={styles.title}>
        {t('overall_rating')} {rating}
      </TextWrapper>
      {[5, 4, 3, 2, 1].map((stars) => {
        // A star count without an entry becomes 0 and keeps its row, with an empty bar. If data[5]
        // is 80, the bar fills 80% of the track and the text reads "80%".
        const share = data[stars] ?? 0;
        return (
          <View key={stars} style={styles.row}>
            <StarRating rating={stars} />
            <View style={styles.track}>
              <View style={[styles.bar, { width: `${Number(share)}%`, backgroundColor: colors.accentAmber }]} />
            </View>
            <TextWrapper color="light" numberOfLines={1} style={styles.share}>
              {share}%
            </TextWrapper>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  summary: { alignItems: 'center', marginBottom: 20 },
  title: { fontSize: 14, fontWeight: '700', marginBottom: 10 },
  row: { flexDirection: 'row', alignItems: 'center', width: '100%', paddingVertical: 4, paddingHorizontal: 16 },
  track: { flex: 1, height: 10, marginHorizontal: 12, borderRadius: 5, overflow: 'hidden', backgroundColor: '#eee' },
  bar: { height: 10, borderRadius: 5 },
  share: { minWidth: 40, fontSize: 14 },
});
