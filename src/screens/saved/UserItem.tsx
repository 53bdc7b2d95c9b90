/*
 * Draws one saved seller in one of two forms, chosen by `status`. An active account gets a
 * pressable row in which `Name` shows the name and badge and `Figures` shows the rating, the
 * number of ads and the news. A closed account gets a plain row that cannot be pressed. Both forms
 * share the picture and the heart, and the three components take their colours from the same
 * `makeStyles`.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { SavedUser } from '@/api/endpoints/SavedRows';
import { ContainerElement } from '@/frames/ContainerElement';
import { useSwipeContext } from '@/frames/swipe/useSwipeContext';
import { PostSavedButton } from '@/screens/ad/cards/PostSavedButton';
import { UserNote } from '@/screens/ad/cards/UserNote';
import StarIcon from '@/screens/ad/people/star.svg';
import { useVerifiedDialog } from '@/screens/ad/people/useVerifiedDialog';
import { VerifiedBadge } from '@/screens/ad/people/VerifiedBadge';
import { CAction } from '@/ui/buttons/CAction';
import { CachedImage } from '@/ui/images/CachedImage';
import { KText } from '@/ui/text/KText';
import { TextWrapper } from '@/ui/text/TextWrapper';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { NewSavedAds } from './NewSavedAds';

type UserItemProps = { item: SavedUser; onPress: () => void };

/** A saved seller as a row. If the account is gone, the picture, the crossed-out name and the heart are left. */
export function UserItem({ item, onPress }: UserItemProps) {
  const styles = useStyles(makeStyles);
  // Lets the row ignore a press that is part of a swipe. Without a swipe context the press goes
  // through.
  const swipe = useSwipeContext();
  // `status` may be text, so it is converted first: "0" would count as true by itself, but
  // `Number("0")` is 0 and the account counts as active. A missing status gives NaN, which is also
  // false.
  const isGone = !!Number(item.status);
  // Placed outside the pressable area in the active form, so that pressing the heart does not open
  // the seller's page.
  const heart = <PostSavedButton type="user" item={item} style={styles.heart} />;
  // The picture is a circle, as its radius of 36 is half of 72. For an `avatar_type` of exactly 1
  // the later style wins and leaves corners of 6.
  const avatar = (
    <CachedImage source={{ uri: item.avatar }} style={[styles.avatar, item.avatar_type === 1 && styles.logo]} />
  );

  if (isGone) {
    return (
      <ContainerElement style={styles.row}>
        {avatar}
        <View style={[styles.column, styles.besideHeart]}>
          <TextWrapper color="disabled" numberOfLines={2} style={styles.goneName}>
            {item.name}
          </TextWrapper>
        </View>
        {heart}
      </ContainerElement>
    );
  }

  return (
    <ContainerElement>
      <CAction
        event="savedUserShow"
        eventParams={{ id: item.id }}
        noFeedback
        onPress={() => !swipe?.isSwipingRef.current && onPress()}
        style={styles.row}
      >
        {avatar}
        <View style={[styles.column, styles.besideHeart]}>
          <Name item={item} />
          <Figures item={item} />
          <UserNote note={item.user_note} style={styles.note} />
        </View>
      </CAction>
      {heart}
    </ContainerElement>
  );
}

/**
 * The name may shrink and wrap to two lines, so a long one does not push the badge out of the row.
 * The badge has its own press, which opens the dialog and not the seller's page.
 */
function Name({ item }: { item: SavedUser }) {
  const styles = useStyles(makeStyles);
  const showVerifiedDialog = useVerifiedDialog();
  const { name, account_type: accountType, isVerified } = item;

  return (
    <View style={styles.line}>
      <KText type="h-md" numberOfLines={2} style={styles.name}>
        {name}
      </KText>
      {!!isVerified && (
        <VerifiedBadge
          size={15}
          accountType={accountType}
          onPress={() => showVerifiedDialog({ accountType, user: item })}
        />
      )}
    </View>
  );
}

/**
 * A rating of 4.5 with 12 ads gives a star, "4.5", a dot and "12". A rating of 0 or none leaves
 * out the star and its number, while the text "0" still shows them, with the dim star used below
 * 1. The `!!` matters: a bare 0 would be drawn as text outside a text element, which React Native
 * rejects. For the pill, "5+" is passed on as "5".
 */
function Figures({ item: { rating, num_ads: ads, num_new: news } }: { item: SavedUser }) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);

  return (
    <>
      <View style={styles.figures}>
        {!!rating && (
          <View style={styles.line}>
            <StarIcon
              accessibilityLabel={t('overall_rating')}
              color={Number(rating) < 1 ? styles.dimStar.color : styles.star.color}
            />
            <KText type="p-sm" style={styles.figure}>
              {rating}
            </KText>
          </View>
        )}
        <View style={styles.dot} />
        <KText type="p-sm" numberOfLines={1} style={styles.figure}>
          {ads}
        </KText>
      </View>
      <NewSavedAds ads={news && String(news).replace('+', '')} style={styles.news} />
    </>
  );
}

/**
 * `besideHeart` must follow `column` in a style list, since it raises the right margin from 10 to
 * 42 to keep text clear of the heart. `star` and `dimStar` are read only for their colour, which
 * goes to the icon as a prop.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    row: { flexDirection: 'row', padding: 16 },
    avatar: { width: 72, height: 72, borderRadius: 36, backgroundColor: colors.controlDefault },
    logo: { borderRadius: 6 },
    column: { flex: 1, justifyContent: 'center', gap: 4, marginLeft: 16, marginRight: 10 },
    besideHeart: { marginRight: 10 + 32 },
    goneName: { textDecorationLine: 'line-through' },
    line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
    name: { flexShrink: 1, color: colors.text100 },
    figures: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
    figure: { color: colors.text300 },
    star: { color: colors.controlTop },
    dimStar: { color: colors.border100 },
    dot: { width: 3, height: 3, borderRadius: 1.5, backgroundColor: colors.text400 },
    news: { marginTop: 4 },
    note: { marginTop: 0 },
    heart: { top: 7, right: 10 },
  });
