/*
 * Puts a user's name on one line and, when isAccountVerified accepts the account fields, a small
 * badge behind it. Pressing the badge opens the dialog from useVerifiedDialog, which gets the
 * whole user. Only the name can shrink, so a long one is cut off and the badge keeps its place.
 */
import { StyleSheet, View } from 'react-native';
import type { UserCardData } from '@/api/endpoints/UserCardData';
import { isAccountVerified } from '@/screens/ad/people/isAccountVerified';
import { useVerifiedDialog } from '@/screens/ad/people/useVerifiedDialog';
import { VerifiedBadge } from '@/screens/ad/people/VerifiedBadge';
import { TextWrapper } from '@/ui/text/TextWrapper';

/**
 * SuggestedUser passes a user card and UserReviewComponent a review, so a field added here has to
 * exist in both.
 */
type NamedUser = Pick<
  UserCardData,
  'name' | 'account_type' | 'isVerified' | 'business_verified' | 'verification_status'
>;

/** A name with the verified mark right behind it. */
export function NameWithBadge({ user }: { user: NamedUser }) {
  const showVerifiedDialog = useVerifiedDialog();
  const { name, account_type: accountType, isVerified, business_verified: businessVerified } = user;

  return (
    <View style={styles.line}>
      <TextWrapper color="text" numberOfLines={1} style={styles.name}>
        {name}
      </TextWrapper>
      {isAccountVerified({ accountType, isVerified, businessVerified }) && (
        <VerifiedBadge
          size={15}
          accountType={accountType}
          onPress={() => showVerifiedDialog({ accountType, user })}
          style={styles.badge}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  name: { flexShrink: 1, fontSize: 16 },
  badge: { marginLeft: 4 },
});
