/*
 * Shows a seller's card from the given user data and opens the seller's page or reviews when the
 * caller allows it. Both pages get the same `route`, built once from the user and the optional
 * `userId`. Optional parts, such as the verified chip, the description and the rating, are left
 * out when their data is missing. Press handlers are undefined unless their flag is set, so the
 * same card also serves as a plain heading.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { UserCardData } from '@/api/endpoints/UserCardData';
import type { Id } from '@/api/replies';
import { useOpenRoute } from '@/routing/openRoute';
import { CachedImage } from '@/ui/images/CachedImage';
import { CAction } from '@/ui/buttons/CAction';
import { TextWrapper } from '@/ui/text/TextWrapper';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { isAccountVerified } from './isAccountVerified';
import { StarRating } from './StarRating';
import { useVerifiedDialog } from './useVerifiedDialog';
import { VerifiedChip } from './VerifiedChip';

type UserInfoComponentProps = {
  user: UserCardData;
  /** The id for the seller's page and reviews, if it isn't `user.id`. */
  userId?: Id;
  /**
   * Applies to the picture, the name and the `since` line; the verified chip stays pressable
   * without it.
   */
  userClickable?: boolean;
  ratingClickable?: boolean;
  /** From 1 (doesn't answer messages) to 8 (answers very fast). */
  responseLevel?: number;
};

/**
 * Typed as literals, so that `level` can complete a translation key of the form
 * `response_level_3`.
 */
const responseTexts = [1, 2, 3, 4, 5, 6, 7, 8] as const;

/** Introduces a seller: picture, name, verified mark, rating. */
export function UserInfoComponent({
  user,
  userId,
  userClickable,
  ratingClickable,
  responseLevel,
}: UserInfoComponentProps) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const openRoute = useOpenRoute();
  const showVerifiedDialog = useVerifiedDialog();
  const { account_type: accountType, isVerified, business_verified: businessVerified } = user;
  // `Number` also accepts a level that arrives as a string, so '3' finds 3. For 0, 9, 2.5 or
  // undefined nothing matches, and the response line is left out instead of asking for a text that
  // isn't in the list.
  const level = responseTexts.find((number) => number === Number(responseLevel));
  // The user is copied, not changed, and `isBusinessUser` becomes a real boolean even if it was
  // missing. With `??`, only a null or undefined `userId` falls back to `user.id`.
  const route = { id: userId ?? user.id, user: { ...user, isBusinessUser: !!user.isBusinessUser } };
  // Also decides the name's role: without a handler it is a header, with one it is part of the
  // button.
  const openUser = userClickable ? () => openRoute('UserInfoScreen', route) : undefined;

  // The `since` line repeats `openUser` for touch, but is kept out of the tab order and isn't an
  // accessible element of its own, as the button above already offers the same action.
  // `StarRating` is rendered only for a rating other than 0, so a seller without one gets no empty
  // stars.
  return (
    <View style={styles.card}>
      <CAction event="showUser" onPress={openUser} style={styles.user}>
        <View style={user.avatartype === 1 ? styles.logoFrame : styles.personFrame}>
          <CachedImage source={{ uri: user.avatar }} style={user.avatartype === 1 ? styles.logo : styles.person} />
        </View>
        <TextWrapper
          accessibilityRole={openUser ? undefined : 'header'}
          numberOfLines={1}
          color="text"
          style={styles.name}
        >
          {user.name}
        </TextWrapper>
      </CAction>
      {/* Beside the button, not inside it, where screen readers couldn't reach it. */}
      {isAccountVerified({ accountType, isVerified, businessVerified }) && (
        <VerifiedChip
          accountType={accountType}
          onPress={() => showVerifiedDialog({ accountType, user })}
          style={styles.chip}
        />
      )}
      {!!user.since && (
        <CAction event="showUser" accessible={false} tabIndex={-1} accessibilityRole="none" onPress={openUser}>
          <TextWrapper color="veryLight" style={styles.since}>
            {user.since}
          </TextWrapper>
        </CAction>
      )}
      {!!user.short_desc && (
        <TextWrapper color="veryLight" style={styles.description}>
          {user.short_desc}
        </TextWrapper>
      )}
      {!!user.rating && (
        <CAction
          event="showReviews"
          hitSlop={8}
          onPress={ratingClickable ? () => openRoute('UserReviewsScreen', route) : undefined}
          style={styles.rating}
        >
          <StarRating rating={user.rating} numRatings={user.rating_count} />
        </CAction>
      )}
      {level && (
        <TextWrapper color="veryLight" style={styles.response}>
          {t(`response_level_${level}`)}
        </TextWrapper>
      )}
    </View>
  );
}

/**
 * An `avatartype` of 1 gets a 90 by 90 picture with rounded corners in a shadowed frame; others
 * get a circle of 64, whose radius of 32 is half its size. Frame and logo share the radius 16, so
 * that their corners line up. The response line's bottom margin of -20 cancels the card's bottom
 * padding of 20.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    card: { alignItems: 'center', paddingVertical: 20 },
    user: { alignItems: 'center', paddingHorizontal: 20, maxWidth: '100%' },
    logoFrame: {
      marginBottom: 6,
      borderRadius: 16,
      backgroundColor: colors.bgPrimary,
      elevation: 3,
      shadowColor: '#888',
      shadowOffset: { width: 0, height: 0 },
      shadowOpacity: 0.3,
      shadowRadius: 3,
    },
    personFrame: { marginBottom: 6 },
    logo: { width: 90, height: 90, borderRadius: 16 },
    person: { width: 64, height: 64, borderRadius: 32, backgroundColor: colors.controlDefault },
    name: { fontSize: 20, fontWeight: '500', marginBottom: 4, textAlign: 'center' },
    chip: { marginVertical: 4 },
    since: { fontSize: 12, fontWeight: '500', marginTop: 4, textAlign: 'center' },
    description: { fontSize: 15, marginTop: 10, marginHorizontal: 12, textAlign: 'center' },
    rating: { marginTop: 16 },
    response: { fontSize: 14, marginTop: 10, marginBottom: -20, marginHorizontal: 10, textAlign: 'center' },
  });
