/*
 * Shows rating and review count at the top right of the open header and opens the reviews on a
 * press. The parent's `style` moves or fades the content while scrolling, but that alone wouldn't
 * stop presses. So a wrapper watches the scroll offset and turns touches off once it is past
 * `collapsedAt`.
 */
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { SellerData } from '@/api/endpoints/UserInfoPageData';
import type { Id } from '@/api/replies';
import { useOpenRoute } from '@/routing/openRoute';
import { FullStarIcon } from '@/screens/ad/people/FullStarIcon';
import { CAction } from '@/ui/buttons/CAction';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import type { MovedStyle } from './MovedStyle';
import { Moving } from './Moving';
import { useHasScrolledPast } from './useHasScrolledPast';

type HeaderRatingProps = { user: SellerData; userId: Id; collapsedAt: number; style: MovedStyle };

/** The business's rating in the open header; a press shows the reviews. */
export function HeaderRating({ user, userId, collapsedAt, style }: HeaderRatingProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const openRoute = useOpenRoute();
  // Both may arrive as text, hence `Number` wherever they are compared below: '1' picks the
  // singular just as 1 does.
  const { rating = 0, rating_count: count = 0 } = user;

  // The reviews screen gets a real boolean for `isBusinessUser`, whatever form the reply used.
  const showReviews = () =>
    openRoute('UserReviewsScreen', { id: userId, user: { ...user, isBusinessUser: !!user.isBusinessUser } });

  // A rating of 0 hides the star row but not the count, so a business without reviews still shows
  // a 0 with the plural word.
  return (
    <PressedUntil offset={collapsedAt}>
      <Moving style={style}>
        <CAction onPress={showReviews} style={styles.lines}>
          {Number(rating) > 0 && (
            <View style={styles.row}>
              <KText type="display-lg" style={{ color: colors.text100 }}>
                {rating}
              </KText>
              <FullStarIcon accessibilityLabel={t('overall_rating')} />
            </View>
          )}
          <KText type="p-xxs" style={{ color: colors.text400 }}>
            {`${count} ${t(Number(count) === 1 ? 'review_cnt_singular' : 'review_cnt_plural')}`}
          </KText>
        </CAction>
      </Moving>
    </PressedUntil>
  );
}

/**
 * A component of its own, so that passing the offset renders only this wrapper again and not the
 * whole rating.
 */
function PressedUntil({ offset, children }: { offset: number; children: ReactNode }) {
  const isPast = useHasScrolledPast(offset);
  // With 'none', neither the wrapper nor its children take touches, and these reach whatever lies
  // beneath.
  return (
    <View pointerEvents={isPast ? 'none' : 'auto'} style={styles.place}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', top: 16, right: 16 },
  lines: { alignItems: 'flex-end', gap: 2 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
