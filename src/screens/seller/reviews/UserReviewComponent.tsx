/*
 * Renders a review from top to bottom: its author, the stars and result, the text and date, then
 * an answer, an action and a message where they exist. The caller decides whether the review can
 * be answered: UserReviewsScreen passes no writeReviewReplyAction, so it gets no buttons. The same
 * callback serves for a first answer and for changing one, and hasReply decides which of the two
 * buttons ReviewAction draws.
 */
import type { FC } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { SvgProps } from 'react-native-svg';
import type { UserReview } from '@/api/endpoints/reviews';
import type { Id } from '@/api/replies';
import { isBusinessAccount } from '@/screens/ad/people/isAccountVerified';
import { StarRating } from '@/screens/ad/people/StarRating';
import { CAction } from '@/ui/buttons/CAction';
import { CachedImage } from '@/ui/images/CachedImage';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import EditIcon from '@/img/edit.svg';
import ReplyIcon from './icons/reply.svg';
import { NameWithBadge } from './NameWithBadge';

/**
 * The name and avatar in a review item are those of its author, so the replier's come separately,
 * in fields of the same types.
 */
type Replier = Pick<UserReview, 'name' | 'avatar' | 'avatar_type' | 'account_type'>;

type UserReviewProps = {
  item: UserReview;
  /** The person who answers the review; without it, the answer isn't shown. */
  user?: Replier;
  /**
   * Gets the review's id. Without this callback, neither the edit nor the reply button is drawn.
   */
  writeReviewReplyAction?: (id: Id) => void;
};

/** A review, with the reviewed person's answer. */
export function UserReviewComponent({ item, user, writeReviewReplyAction }: UserReviewProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  // An answer needs both its text and its writer. If either is missing, the block stays out, and
  // an available action is labelled as a reply instead of an edit. TypeScript also relies on this
  // constant to know that `user` is defined inside the block.
  const hasReply = !!item.reply_body && !!user;
  // Stays undefined without the callback, which hides the buttons below; otherwise it binds the
  // id, so that ReviewAction needs no knowledge of reviews.
  const reply = writeReviewReplyAction && (() => writeReviewReplyAction(item.id));

  // The review is dimmed when its status converts to a number other than 0. The conversion matters
  // for the string '0', which is truthy by itself: 0, '0' and null leave the review at full
  // opacity, while 1 or '1' dims it.
  return (
    <View style={[styles.review, !!Number(item.status ?? 0) && styles.notPublic]}>
      <View style={styles.person}>
        <CachedImage
          source={{ uri: item.avatar }}
          style={[styles.avatar, { backgroundColor: colors.controlDefault }]}
        />
        <View style={styles.names}>
          <NameWithBadge user={item} />
          {!!item.since && (
            <TextWrapper color="text" style={styles.since}>
              {item.since}
            </TextWrapper>
          )}
        </View>
      </View>
      <View style={styles.rating}>
        <StarRating rating={Number(item.rating ?? 0)} />
        <TextWrapper color="text" style={styles.result}>
          {item.result}
        </TextWrapper>
      </View>
      <TextWrapper color="text" style={styles.body}>
        {item.body}
      </TextWrapper>
      <TextWrapper color="veryLight" style={styles.date}>
        {item.date}
      </TextWrapper>
      {hasReply && (
        <View style={styles.reply}>
          <View style={styles.replier}>
            <CachedImage
              source={{ uri: user.avatar }}
              style={[
                styles.replierAvatar,
                { backgroundColor: colors.controlDefault },
                (Number(user.avatar_type) === 1 || isBusinessAccount(user.account_type)) && styles.logo,
              ]}
            />
            <TextWrapper color="text" numberOfLines={1} style={styles.replierName}>
              {user.name}
            </TextWrapper>
          </View>
          <TextWrapper color="light" style={styles.replyBody}>
            {item.reply_body}
          </TextWrapper>
          {!!item.reply_time && (
            <TextWrapper color="veryVeryLight" style={styles.replyTime}>
              {item.reply_time}
            </TextWrapper>
          )}
          {reply && <ReviewAction Icon={EditIcon} label={t('edit')} tint={colors.textBrand} onPress={reply} />}
        </View>
      )}
      {!hasReply && reply && <ReviewAction Icon={ReplyIcon} label={t('reply')} onPress={reply} />}
      {!!item.message && (
        <TextWrapper color="error" style={styles.message}>
          {item.message}
        </TextWrapper>
      )}
    </View>
  );
}

/**
 * Editing passes the brand colour as `tint`; replying leaves it out, and the icon gets no colour
 * from here.
 */
type ReviewActionProps = { Icon: FC<SvgProps>; label: string; tint?: string; onPress: () => void };

/**
 * The row is only as tall as its icon and label, so hitSlop extends the touch area by 10 points on
 * each side without moving the layout.
 */
const ReviewAction = ({ Icon, label, tint, onPress }: ReviewActionProps) => (
  <CAction hitSlop={10} onPress={onPress} style={styles.action}>
    <Icon color={tint} />
    <TextWrapper color="action" style={styles.actionLabel}>
      {label}
    </TextWrapper>
  </CAction>
);

/**
 * `logo` follows `replierAvatar` in the style array, so its radius of 6 replaces the round 16 for
 * business accounts and for an avatar_type of 1.
 */
const styles = StyleSheet.create({
  review: { paddingVertical: 16, paddingHorizontal: 20 },
  notPublic: { opacity: 0.6 },
  person: { flexDirection: 'row', alignItems: 'center' },
  avatar: { width: 48, height: 48, borderRadius: 24 },
  names: { flex: 1, marginLeft: 10 },
  since: { fontSize: 12, fontWeight: '500', marginTop: 6 },
  rating: { flexDirection: 'row', alignItems: 'center', marginVertical: 16 },
  result: { flex: 1, fontSize: 12, fontWeight: '500', marginLeft: 10 },
  body: { fontSize: 14 },
  date: { fontSize: 12, marginTop: 10 },
  reply: { marginTop: 16, paddingLeft: 30, borderLeftWidth: 4, borderLeftColor: '#ddd' },
  replier: { flexDirection: 'row', alignItems: 'center', marginBottom: 8 },
  replierAvatar: { width: 32, height: 32, borderRadius: 16 },
  logo: { borderRadius: 6 },
  replierName: { flexShrink: 1, fontSize: 16, marginLeft: 8, marginRight: 20 },
  replyBody: { fontSize: 16 },
  replyTime: { fontSize: 13, marginTop: 10 },
  action: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 6, marginTop: 10 },
  actionLabel: { fontSize: 15 },
  message: { fontSize: 15, marginTop: 8 },
});
