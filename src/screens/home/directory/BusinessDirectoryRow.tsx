/*
 * Draws one business of the directory: its picture and name and, where there are any, a badge, a
 * description, counts and stars. The whole row is one press target whose action comes from the
 * list, while the badge inside has an action of its own that explains the verification. Optional
 * parts are left out entirely, so a business with little data gets a shorter row without gaps.
 */
import { StyleSheet, View } from 'react-native';
import type { BusinessDirectoryRow as BusinessDirectoryRowData } from '@/api/endpoints/BusinessDirectory';
import { AccountType } from '@/common/enums';
import { StarRating } from '@/screens/ad/people/StarRating';
import { useVerifiedDialog } from '@/screens/ad/people/useVerifiedDialog';
import { VerifiedBadge } from '@/screens/ad/people/VerifiedBadge';
import { CAction } from '@/ui/buttons/CAction';
import { FadingImage } from '@/ui/images/FadingImage';
import { TextWrapper } from '@/ui/text/TextWrapper';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';

type BusinessDirectoryRowProps = { business: BusinessDirectoryRowData; onPress: () => void };

export function BusinessDirectoryRow({ business, onPress }: BusinessDirectoryRowProps) {
  const styles = useStyles(makeStyles);
  const explainVerification = useVerifiedDialog();
  const { name, thumb, description, num_ads, num_followers, rating, business_verified, account_type } = business;
  // Drops missing counts and zeros: 0 ads and 12 followers leave just the 12. If neither is left,
  // the line of counts isn't drawn.
  const counts = [num_ads, num_followers].filter(Boolean);

  // The conditions must give booleans: React Native fails on a bare 0 or empty string outside a
  // text element. A missing rating becomes NaN, which is not above 0, so it draws no stars. The
  // badge always has the business look, but the explanation gets the account type from the data.
  return (
    <CAction onPress={onPress} style={styles.row}>
      <View style={styles.frame}>
        <FadingImage source={{ uri: thumb }} style={styles.picture} />
      </View>
      <View style={styles.texts}>
        <View style={styles.heading}>
          <TextWrapper color="text" numberOfLines={2} style={nameStyle}>
            {name}
          </TextWrapper>
          {!!business_verified && (
            <VerifiedBadge
              accountType={AccountType.BUSINESS}
              size={15}
              onPress={() => explainVerification({ accountType: account_type, user: business })}
            />
          )}
        </View>
        {!!description && (
          <TextWrapper color="veryVeryLight" numberOfLines={2} style={descriptionStyle}>
            {description}
          </TextWrapper>
        )}
        {counts.length > 0 && (
          <View style={styles.counts}>
            {counts.map((count, position) => (
              <TextWrapper key={position} color="text" style={countStyle}>
                {count}
              </TextWrapper>
            ))}
          </View>
        )}
        {Number(rating) > 0 && (
          <View style={styles.rating}>
            <StarRating rating={Number(rating)} />
          </View>
        )}
      </View>
    </CAction>
  );
}

/**
 * These three styles don't depend on the theme, so they can stay outside makeStyles. Without `as
 * const`, the weight would be typed as any string, which a text style doesn't accept. The
 * shrinking lets a long name wrap and leave room for the badge.
 */
const nameStyle = { flexShrink: 1, fontSize: 17, fontWeight: '600' } as const;
const descriptionStyle = { fontSize: 14, fontWeight: '500', marginBottom: 6 } as const;
const countStyle = { fontSize: 12, fontWeight: '500' } as const;

/**
 * The frame is aligned to the start, or it would stretch to the height of the texts and show its
 * background below the picture. The texts take the remaining width, which makes them wrap inside
 * the row.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    row: { flexDirection: 'row', paddingVertical: 14, paddingHorizontal: 16 },
    frame: { marginRight: 16, borderRadius: 8, backgroundColor: colors.bgPrimary, alignSelf: 'flex-start' },
    picture: {
      width: 84,
      height: 84,
      borderWidth: 1,
      borderColor: colors.border100,
      borderRadius: 8,
      overflow: 'hidden',
    },
    texts: { flex: 1 },
    heading: { flexDirection: 'row', alignItems: 'center', gap: 4, marginBottom: 6 },
    counts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, marginTop: 4 },
    rating: { marginTop: 12, alignItems: 'flex-start' },
  });
