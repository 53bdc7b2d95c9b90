/*
 * Draws one ad as a stack of blocks: photos with title and price, then marks such as labels, then
 * a lower part that depends on `mode`, and last a notice about an edited version. The card holds
 * no state; presses go out through `actions` and `onEditedPostClosed`, and the parent answers with
 * new props. As blocks may be missing, corners and spacing are worked out from which neighbours
 * are present.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import type { EditedPostInfo, MyItemCardData } from '@/api/endpoints/MyItemCardData';
import { AdTypeEnum, CardHighlightEnum } from '@/common/enums';
import { AddToTopIcon } from '@/screens/promotion/services/AddToTopIcon';
import { CAction } from '@/ui/buttons/CAction';
import { PostLabel } from '@/ui/PostLabel';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useStyles } from '@/ui/theme/useStyles';
import { ActiveActionContainer } from './ActiveActionContainer';
import { CardPhotos } from './CardPhotos';
import { CardStatistics, hasStatistics } from './CardStatistics';
import { EditedPostBox } from './EditedPostBox';
import AddToHomeIcon from './icons/add_to_home.svg';
import OptionsIcon from './icons/options.svg';
import { InactiveActionContainer } from './InactiveActionContainer';
import { RejectedActionContainer } from './RejectedActionContainer';

const { ACTIVE, DRAFT, INACTIVE, PENDING, REJECTED } = AdTypeEnum;

/**
 * Gets the whole ad and not just its id, so the handler needn't look it up.
 */
type Action = (ad: MyItemCardData) => void;

type KCardProps = {
  item: MyItemCardData;
  /** The list that the card is in. */
  mode: AdTypeEnum;
  /**
   * Squares the top corners, which are rounded on the other cards.
   */
  isFirst: boolean;
  /** The notice about an edited version; undefined once people have closed it. */
  editedPost?: EditedPostInfo;
  /**
   * The notice stays until the parent passes `editedPost` as undefined.
   */
  onEditedPostClosed: () => void;
  /**
   * `open` belongs to the card and its title, `showOptions` to the menu button, `edit` to rejected
   * ads, and the other three to inactive ones.
   */
  actions: Record<'open' | 'showOptions' | 'edit' | 'askToDelete' | 'askToActivate' | 'republish', Action>;
};

/** One of the person's own ads, with the actions for it. */
export function KCard({ item, mode, isFirst, editedPost, onEditedPostClosed, actions }: KCardProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const styles = useStyles(makeStyles);
  const { title, price, category, labels = [] } = item;

  // A missing highlight becomes NaN, which has no entry, so `background` is undefined and the top
  // falls back to `bgPrimary`. The undefined value also tells the blocks below that there is no
  // coloured area above them.
  const background = highlights[Number(item.highlight)];
  // Decides more than whether the marks are drawn: the block right below a coloured top needs
  // extra padding, and that is the marks if there are any, otherwise the lower part. A highlighted
  // ad with one label pads the marks; without marks, it pads the lower part.
  const hasMarks = !!item.top || !!item.homepage || labels.length > 0;
  // Drafts and rejected ads have a lower part too, but get no figures in it even if the ad carries
  // some.
  const hasFigures = (mode === ACTIVE || mode === INACTIVE) && hasStatistics(item);
  // Shared by the card and its title, so both ways of opening the ad do the same.
  const open = () => actions.open(item);

  return (
    // As one accessible element, the card would hide its buttons from screen readers; its title opens the ad, too.
    <CAction accessible={false} tabIndex={-1} accessibilityRole="none" noFeedback onPress={open} style={styles.card}>
      <View
        style={[
          styles.top,
          isFirst && styles.firstTop,
          mode === PENDING && !editedPost && styles.lastBlock,
          { backgroundColor: colors[background ?? 'bgPrimary'] },
        ]}
      >
        <CardPhotos key={item.id} photos={item.photos} thumb={item.thumb} />
        <View style={styles.heading}>
          <KText type="p-lg" accessibilityRole="button" onPress={open} style={styles.title}>
            {title}
          </KText>
          {mode !== PENDING && (
            <TouchableOpacity
              accessibilityRole="button"
              accessibilityLabel={t('options')}
              hitSlop={30}
              onPress={() => actions.showOptions(item)}
              style={styles.options}
            >
              <OptionsIcon color={colors.text100} />
            </TouchableOpacity>
          )}
        </View>
        {!!price && (
          <KText type="h-lg" style={styles.price}>
            {price}
          </KText>
        )}
        <KText type="p-xs" style={styles.category}>
          {category}
        </KText>
      </View>

      {hasMarks && (
        <View style={[styles.marks, !!background && styles.belowHighlight]}>
          {!!item.top && <AddToTopIcon />}
          {!!item.homepage && <AddToHomeIcon />}
          {labels.map((label, position) => (
            <PostLabel key={position} data={label} />
          ))}
        </View>
      )}

      {mode !== PENDING && (
        <View
          style={[styles.bottom, !!editedPost && styles.aboveBox, !!background && !hasMarks && styles.belowHighlight]}
        >
          {hasFigures && <CardStatistics item={item} />}
          {mode === ACTIVE && <ActiveActionContainer item={item} />}
          {mode === INACTIVE && <InactiveActionContainer item={item} actions={actions} />}
          {mode === DRAFT && (
            <KText type="p-xs" style={styles.draft}>
              {item.expired}
            </KText>
          )}
          {mode === REJECTED && <RejectedActionContainer item={item} fixProblem={actions.edit} />}
        </View>
      )}

      {editedPost && <EditedPostBox key={item.id} id={item.id} info={editedPost} onClosed={onEditedPostClosed} />}
    </CAction>
  );
}

/**
 * `Partial` makes a lookup possibly undefined, so the compiler insists on the fallback colour in
 * the card.
 */
const highlights = {
  [CardHighlightEnum.Premium]: 'bgTop',
  [CardHighlightEnum.Bonus]: 'controlBrand200',
} as Partial<Record<number, 'bgTop' | 'controlBrand200'>>;

/**
 * Several of these undo others and work only when they come later in a style list: `firstTop`
 * squares what `top` rounds, and `aboveBox` does so for `bottom`, so that the notice joins on
 * without a gap at the corners. A pending ad has no `bottom` block, hence `lastBlock` to round the
 * lower corners of its top.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    card: { marginBottom: 20 },
    top: { padding: 16, paddingRight: 0, borderTopLeftRadius: 20, borderTopRightRadius: 20 },
    firstTop: { borderTopLeftRadius: 0, borderTopRightRadius: 0 },
    lastBlock: { borderBottomLeftRadius: 16, borderBottomRightRadius: 16 },
    heading: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between' },
    title: { width: '85%', marginTop: 10, color: colors.text100 },
    options: { marginTop: 12, marginRight: 16 },
    price: { marginTop: 4, color: colors.text100 },
    category: { marginTop: 8, paddingRight: 16, color: colors.text400 },
    marks: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      gap: 8,
      paddingHorizontal: 16,
      paddingBottom: 16,
      backgroundColor: colors.bgPrimary,
    },
    belowHighlight: { paddingTop: 16 },
    bottom: {
      paddingHorizontal: 16,
      borderBottomLeftRadius: 20,
      borderBottomRightRadius: 20,
      backgroundColor: colors.bgPrimary,
      boxShadow: `0 2px 2px -2px ${colors.opacityModal}`,
    },
    aboveBox: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
    draft: { paddingBottom: 14, color: colors.text100 },
  });
