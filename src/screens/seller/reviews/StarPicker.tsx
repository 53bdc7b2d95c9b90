/*
 * Shows five pressable stars below a caption for the current choice. It keeps no state: a press
 * goes to onChange, and the stars change only when the caller passes the new number back as
 * `value`, as ReviewForm does through setValue.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { EmptyStarIcon } from '@/screens/ad/people/EmptyStarIcon';
import { FullStarIcon } from '@/screens/ad/people/FullStarIcon';
import { CAction } from '@/ui/buttons/CAction';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';

const ratings = [1, 2, 3, 4, 5] as const;

type StarPickerProps = { value: unknown; onChange: (rating: number) => void };

/** One to five stars to choose, and what they mean. */
export function StarPicker({ value, onChange }: StarPickerProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  // The strict comparison accepts only the numbers 1 to 5; a missing value, the string '4' or a 7
  // gives 0, which shows five empty stars and the caption rating_result_0. With 3, the first three
  // stars are full, but only the third is marked as checked.
  const chosen = ratings.find((rating) => rating === value) ?? 0;

  return (
    <View style={styles.block}>
      <TextWrapper color={chosen ? 'text' : 'veryLight'} style={styles.caption}>
        {t(`rating_result_${chosen}`)}
      </TextWrapper>
      <View style={styles.stars}>
        {ratings.map((rating) => (
          <CAction
            key={rating}
            event="writeReview"
            accessibilityRole="radio"
            aria-checked={rating === chosen}
            accessibilityLabel={t(`rating_result_${rating}`)}
            onPress={() => onChange(rating)}
            style={styles.star}
          >
            {rating <= chosen ? (
              <FullStarIcon width={40} height={40} />
            ) : (
              <EmptyStarIcon width={40} height={40} color={colors.border100} />
            )}
          </CAction>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', marginVertical: 20 },
  caption: { fontSize: 16, marginBottom: 10 },
  stars: { flexDirection: 'row' },
  star: { marginHorizontal: 3 },
});
