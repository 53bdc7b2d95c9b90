/*
 * Draws one message: the author's picture on the left, and on the right a head line with name,
 * badge, read mark and date, followed by whatever parts the message has. Each part depends on its
 * own field, so one message can show a label, info lines, a resume, a text and a notice together.
 * The picture, the badge and the resume each have their own press action.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { ConversationMessage, ConversationUser } from '@/api/endpoints/ConversationDetail';
import { useOpenAbove } from '@/routing/useOpenAbove';
import { isAccountVerified } from '@/screens/ad/people/isAccountVerified';
import { useVerifiedDialog } from '@/screens/ad/people/useVerifiedDialog';
import { VerifiedBadge } from '@/screens/ad/people/VerifiedBadge';
import { CAction } from '@/ui/buttons/CAction';
import { CachedImage } from '@/ui/images/CachedImage';
import { hiddenFromScreenReaders } from '@/ui/text/hiddenFromScreenReaders';
import { TextWithLinks } from '@/ui/text/TextWithLinks';
import { TextWrapper } from '@/ui/text/TextWrapper';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { MessageAttachment } from '../MessageAttachment';
import Read from './message_read.svg';

type MessageRowProps = {
  message: ConversationMessage;
  /** Undefined if the server sends nothing about the person: then there is no name or picture. */
  author?: ConversationUser;
  /** Whether this is the user's own last message, and the other person has read it. */
  isRead: boolean;
};

/**
 * Copes with a missing author: an empty box of the same size stands in for the picture, so the
 * words keep their left edge, and the name stays empty.
 */
export function MessageRow({ message, author, isRead }: MessageRowProps) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const openAbove = useOpenAbove();
  const openVerifiedDialog = useVerifiedDialog();
  // `id` is the author's id, not the message's; it opens the profile. The default for `info` lets
  // the lines below be mapped when the message has none.
  const { user_id: id, date, userLabel, info = [], attachment, body, notice } = message;
  const accountType = author?.account_type;
  // The server's `business_verified` is renamed here to fit the shared rule. Without an author all
  // three values are undefined.
  const isVerified = isAccountVerified({
    accountType,
    isVerified: author?.isVerified,
    businessVerified: author?.business_verified,
  });

  // The name is hidden from screen readers because the picture's press area already carries it as
  // its label; otherwise it would be read twice. An attachment is drawn only if its type is
  // 'resume', and its `id` serves as the user id of the resume screen. `onPress` follows the
  // spread attachment, so it wins over a field of that name.
  return (
    <View style={styles.row}>
      {author ? (
        <CAction
          accessibilityLabel={author.name}
          onPress={() => openAbove('UserInfoScreen', { id, user: { ...author, id } })}
        >
          <CachedImage
            source={{ uri: author.avatar }}
            style={[styles.avatar, author.avatar_type === 1 && styles.logo]}
          />
        </CAction>
      ) : (
        <View style={styles.avatar} />
      )}
      <View style={styles.words}>
        <View style={styles.head}>
          <TextWrapper {...hiddenFromScreenReaders} numberOfLines={1} style={styles.name}>
            {author?.name}
          </TextWrapper>
          {isVerified && (
            <VerifiedBadge
              accountType={accountType}
              size={15}
              onPress={() => openVerifiedDialog({ accountType, user: author })}
            />
          )}
          <View style={styles.fill} />
          {isRead && <Read accessibilityLabel={t('message_read')} width={16} height={16} style={styles.mark} />}
          <TextWrapper color="veryVeryLight" style={styles.date}>
            {date}
          </TextWrapper>
        </View>
        {userLabel && (
          <View style={[styles.label, { backgroundColor: userLabel.bgcolor }]}>
            <TextWrapper style={[styles.labelText, { color: userLabel.color }]}>{userLabel.label}</TextWrapper>
          </View>
        )}
        {info.map((line, i) => (
          <TextWrapper key={i} color="light" style={styles.info}>
            {line}
          </TextWrapper>
        ))}
        {attachment?.type === 'resume' && (
          <MessageAttachment
            {...attachment}
            onPress={() => openAbove('UserResumeViewScreen', { userId: attachment.id, title: t('resume') })}
          />
        )}
        {!!body && (
          <TextWithLinks text={body} selectable withEmails scheme="http" style={styles.body} linkStyle={styles.link} />
        )}
        {notice && (
          <View style={styles.notice}>
            <TextWrapper color="text" style={styles.noticeTitle}>
              {notice.title}
            </TextWrapper>
            <TextWrapper color="text" style={styles.noticeText}>
              {notice.body}
            </TextWrapper>
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * A radius of 24 on a 48 wide picture makes a circle; `logo` comes later in the style array and
 * turns it into a square with slightly rounded corners. In the head line the name may shrink and
 * the date may not, so a long name is cut off while the date stays whole. `fill` takes the space
 * between them and pushes the read mark and date to the right.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    row: { flexDirection: 'row', gap: 12, padding: 16 },
    avatar: { width: 48, height: 48, borderRadius: 24, backgroundColor: colors.bgSecondary },
    logo: { borderRadius: 6 },
    words: { flex: 1, gap: 4 },
    fill: { flex: 1 },
    head: { flexDirection: 'row', alignItems: 'center' },
    name: { flexShrink: 1, marginRight: 4, fontSize: 14, fontWeight: '700', color: colors.text100 },
    mark: { marginRight: 6 },
    date: { flexShrink: 0, fontSize: 12 },
    label: { alignSelf: 'flex-start', paddingVertical: 4, paddingHorizontal: 8, borderRadius: 8 },
    labelText: { fontSize: 14 },
    info: { fontSize: 13 },
    body: { color: colors.text100 },
    link: { color: colors.textBrand },
    notice: { marginTop: 8, padding: 12, borderRadius: 12, backgroundColor: colors.bgTop },
    noticeTitle: { fontSize: 15, fontWeight: 'bold' },
    noticeText: { fontSize: 15 },
  });
