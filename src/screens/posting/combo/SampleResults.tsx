/*
 * Draws a small imitation of a results page: a grey placeholder card on the left and the user's
 * own ad on the right. The texts and the photo come from `item`, and the two flags decide how the
 * promotion changes the card. Nothing in it can be pressed.
 */
import { StyleSheet, View } from 'react-native';
import type { ItemAddSubmitReply } from '@/api/endpoints/ItemAddInfo';
import type { PostLabelData } from '@/api/endpoints/PostLabelData';
import { settings } from '@/settings';
import { CachedImage } from '@/ui/images/CachedImage';
import { LogoImage } from '@/ui/images/LogoImage';
import { PostLabel } from '@/ui/PostLabel';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';

/**
 * `hasLabel` says whether the plan includes a label, `label` what it looks like. The label is
 * drawn only if both are there, so an offer without label data simply shows none.
 */
export type SampleResultsProps = {
  item: ItemAddSubmitReply;
  label?: PostLabelData;
  isHighlighted: boolean;
  hasLabel: boolean;
};

/** The ad beside another one, as it will look in the results. */
export function SampleResults({ item, label, isHighlighted, hasLabel }: SampleResultsProps) {
  const styles = useStyles(makeStyles);

  // An ad without photos gets the picture from the settings. The price stays on one line and
  // shrinks to fit, as the card has only half the width; the title may take two lines.
  return (
    <View style={styles.page}>
      <LogoImage width={54} height={24} />
      <View style={styles.cards}>
        <View style={[styles.card, styles.other]}>
          <View style={styles.otherPhoto} />
          <View style={[styles.bar, { width: '50%' }]} />
          <View style={[styles.bar, { width: '100%' }]} />
          <View style={[styles.bar, { width: '80%' }]} />
        </View>
        <View style={[styles.card, styles.own, isHighlighted && styles.highlighted]}>
          <CachedImage source={{ uri: item.photos?.[0] ?? settings.noPhotoUrl }} style={styles.photo} />
          <KText
            type="h-sm"
            numberOfLines={1}
            adjustsFontSizeToFit
            style={[styles.text, isHighlighted && styles.highlightedPrice]}
          >
            {item.price}
          </KText>
          {hasLabel && label && <PostLabel data={label} />}
          <KText type="p-xs" numberOfLines={2} style={styles.text}>
            {item.title}
          </KText>
        </View>
      </View>
    </View>
  );
}

/**
 * Both cards have `flex: 1` and so share the width equally. `highlighted` must come after `own` in
 * the style list, because the later background wins.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    page: {
      gap: 12,
      padding: 12,
      borderWidth: 1,
      borderRadius: 12,
      borderColor: colors.text100,
      backgroundColor: colors.bgPrimary,
    },
    cards: { flexDirection: 'row', gap: 12 },
    card: { flex: 1, gap: 6, padding: 8, borderRadius: 8 },
    other: { backgroundColor: colors.bgPrimary },
    otherPhoto: { height: 120, borderRadius: 8, backgroundColor: colors.controlDisabled },
    bar: { height: 8, borderRadius: 4, backgroundColor: colors.controlDisabled },
    own: { backgroundColor: colors.bgTop },
    highlighted: { backgroundColor: colors.controlBrand200 },
    photo: { height: 100, borderRadius: 8, backgroundColor: colors.controlDisabled },
    text: { color: colors.text100 },
    highlightedPrice: { color: colors.textBrand },
  });
