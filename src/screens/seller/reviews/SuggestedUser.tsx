/*
 * Draws a row with a user's picture, name, stars and a button to review them. What the button does
 * is up to the caller, through writeReviewAction.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { UserCardData } from '@/api/endpoints/UserCardData';
import { AccountType } from '@/common/enums';
import { StarRating } from '@/screens/ad/people/StarRating';
import { CAction } from '@/ui/buttons/CAction';
import { CachedImage } from '@/ui/images/CachedImage';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import AddRatingIcon from './icons/add_rating.svg';
import { NameWithBadge } from './NameWithBadge';

type SuggestedUserProps = { user: UserCardData; writeReviewAction: () => void };

/** A person whom the signed-in user may review now. */
export function SuggestedUser({ user, writeReviewAction }: SuggestedUserProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  // Converted first, so that a numeric string matches the enum, too. For a professional, `square`
  // comes last in the style array and replaces the avatar's radius of 32, a full circle at 64
  // points, with 16.
  const isProfessional = Number(user.account_type) === AccountType.PROFESSIONAL;

  // Stars show only for a rating that converts to a number other than 0, so null, '0' and
  // unreadable text hide them. The double negation is needed: a bare 0 would be rendered as text
  // outside a text component, which React Native rejects.
  return (
    <View style={styles.card}>
      <CachedImage
        source={{ uri: user.avatar }}
        style={[styles.avatar, { backgroundColor: colors.controlDefault }, isProfessional && styles.square]}
      />
      <View style={styles.texts}>
        <NameWithBadge user={user} />
        {!!Number(user.rating ?? 0) && (
          <View style={styles.rating}>
            <StarRating rating={Number(user.rating)} />
          </View>
        )}
      </View>
      <CAction
        accessibilityLabel={`${t('write_review')}: ${user.name}`}
        onPress={writeReviewAction}
        style={styles.button}
      >
        <AddRatingIcon color="#fff" />
      </CAction>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', marginHorizontal: 20, marginVertical: 16 },
  avatar: { width: 64, height: 64, borderRadius: 32 },
  square: { borderRadius: 16 },
  texts: { flex: 1, alignItems: 'flex-start', marginHorizontal: 12 },
  rating: { marginTop: 10 },
  button: { padding: 10, borderRadius: 32, backgroundColor: '#fece1f' },
});
