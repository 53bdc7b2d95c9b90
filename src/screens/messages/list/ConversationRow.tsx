/*
 * Draws one conversation of the inbox: picture, name with badge and unread dot, optional title,
 * preview and attachment. The row holds no state of its own. It takes everything from the
 * conversation, leaves opening it to `onPress`, and asks the surrounding swipe context whether a
 * press should count.
 */
import { StyleSheet, View } from 'react-native';
import type { Conversation } from '@/api/endpoints/ConversationPage';
import { useSwipeContext } from '@/frames/swipe/useSwipeContext';
import { isAccountVerified } from '@/screens/ad/people/isAccountVerified';
import { useVerifiedDialog } from '@/screens/ad/people/useVerifiedDialog';
import { VerifiedBadge } from '@/screens/ad/people/VerifiedBadge';
import { CAction } from '@/ui/buttons/CAction';
import { RightArrow } from '@/ui/icons/RightArrow';
import { CachedImage } from '@/ui/images/CachedImage';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { Unrecorded } from '@/ui/text/Unrecorded';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { MessageAttachment } from '../MessageAttachment';

type ConversationRowProps = { conversation: Conversation; onPress: () => void };

export function ConversationRow({ conversation, onPress }: ConversationRowProps) {
  const styles = useStyles(makeStyles);
  const openVerifiedDialog = useVerifiedDialog();
  // The context may be absent, and then each press counts. The ref is read at the moment of the
  // press, so a finger that is swiping the row doesn't open the conversation as well.
  const swipe = useSwipeContext();
  const { name, avatar, avatartype, account_type: accountType, title, preview, attachment, unread } = conversation;
  // Only the number 1 counts as unread. With 0, undefined or a larger number, the row shows
  // neither the bold name nor the dot.
  const isUnread = unread === 1;
  const isVerified = isAccountVerified({
    accountType,
    isVerified: conversation.isVerified,
    businessVerified: conversation.business_verified,
  });

  // `!!title` matters for an empty title: React Native can't render a bare string inside a `View`,
  // not even an empty one.
  return (
    <Unrecorded>
      <CAction onPress={() => !swipe?.isSwipingRef.current && onPress()} noFeedback style={styles.row}>
        <CachedImage source={{ uri: avatar }} style={[styles.avatar, avatartype === 1 && styles.logo]} />
        <View style={styles.words}>
          <View style={styles.nameLine}>
            <TextWrapper numberOfLines={1} style={isUnread ? styles.unreadName : styles.name}>
              {name}
            </TextWrapper>
            {isVerified && (
              <VerifiedBadge
                accountType={accountType}
                size={15}
                onPress={() => openVerifiedDialog({ accountType, user: conversation })}
              />
            )}
            {isUnread && (
              <View style={styles.dot}>
                <TextWrapper style={styles.count}>{unread}</TextWrapper>
              </View>
            )}
          </View>
          {!!title && (
            <TextWrapper color="light" numberOfLines={1} style={styles.title}>
              {title}
            </TextWrapper>
          )}
          <TextWrapper color="text" numberOfLines={1} style={styles.preview}>
            {preview}
          </TextWrapper>
          {attachment && <MessageAttachment {...attachment} />}
        </View>
        <RightArrow size="20" />
      </CAction>
    </Unrecorded>
  );
}

/**
 * The avatar's radius of 27 is half of its size of 54, which makes a circle. `logo` comes later in
 * the style array, so its radius of 6 wins if `avatartype` is 1. `words` takes the width that the
 * picture and arrow leave, and both name styles may shrink, so a long name is cut off instead of
 * pushing the badge and the dot out of the row. The dot's `minWidth` equals its height, so a
 * single digit sits in a circle.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16, backgroundColor: colors.bgPrimary },
    avatar: { width: 54, height: 54, borderRadius: 27, backgroundColor: colors.bgSecondary },
    logo: { borderRadius: 6 },
    words: { flex: 1, gap: 2 },
    nameLine: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    name: { flexShrink: 1, fontSize: 18, color: colors.text100 },
    unreadName: { flexShrink: 1, fontSize: 18, fontWeight: '900', color: colors.text100 },
    dot: {
      minWidth: 16,
      height: 16,
      paddingHorizontal: 4,
      borderRadius: 8,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.accentRaspberry,
    },
    count: { fontSize: 10, fontWeight: '500', color: colors.bgPrimary },
    title: { fontSize: 14, fontWeight: '500' },
    preview: { fontSize: 15 },
  });
