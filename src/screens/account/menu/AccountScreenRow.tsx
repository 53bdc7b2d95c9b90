/*
 * Renders one pressable row: an image, a title with an optional subtitle, and a trailing group of
 * caption, badge and chevron. It keeps no state of its own, so what appears follows from the props
 * and the theme. `AccountSection` lists such rows within a card, and `AccountMenuCard` uses one by
 * itself as the ads card.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { CachedImage } from '@/ui/images/CachedImage';
import { ChevronRightIcon } from '@/ui/icons/ChevronRightIcon';
import { KText, type KTextType } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useStyles } from '@/ui/theme/useStyles';

export type AccountScreenRowProps = {
  /** An image URL, or an element. */
  image?: ReactNode;
  title?: string;
  titleTextType?: KTextType;
  subtitle?: string;
  subtitleTextType?: KTextType;
  caption?: string;
  /**
   * A number above 99 is shown as "99+", so 99 stays as it is and 100 doesn't; a string is shown
   * as given. Zero hides the badge.
   */
  badge?: number | string;
  showChevron?: boolean;
  /**
   * Puts a line above the row, outside the touchable part. Between two rows of an
   * `AccountSection`, its margin of 12 and the list's gap of 13 leave 25 on either side.
   */
  hasDivider?: boolean;
  /**
   * Applied after the row's own style, so it can override the height, gap or alignment.
   */
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Without a handler the row can't be pressed, yet it keeps its normal colours.
   */
  onPress?: () => void;
  /**
   * Blocks presses even if there is a handler, and greys the title; the subtitle, caption and
   * chevron don't change.
   */
  isDisabled?: boolean;
};

/** A row of the account and settings menus. */
export function AccountScreenRow({
  image,
  title,
  titleTextType = 'p-md',
  subtitle,
  subtitleTextType = 'p-sm',
  caption,
  badge,
  showChevron = true,
  hasDivider,
  containerStyle,
  onPress,
  isDisabled,
}: AccountScreenRowProps) {
  const { colors } = useAppTheme();
  const styles = useStyles(makeStyles);

  // The `!!` checks matter for falsy values: a bare 0 or empty string left in the JSX would reach
  // React Native as text outside a text component, which is an error.
  return (
    <>
      {hasDivider && <View style={styles.divider} />}
      <TouchableOpacity
        accessibilityRole="button"
        disabled={isDisabled || !onPress}
        style={[styles.row, containerStyle]}
        onPress={onPress}
      >
        {typeof image === 'string' ? <CachedImage source={{ uri: image }} style={styles.image} /> : image}
        <View style={[styles.texts, !caption && !badge && styles.longTexts]}>
          <KText type={titleTextType} style={{ color: isDisabled ? colors.textDisabled : colors.text100 }}>
            {title}
          </KText>
          {!!subtitle && (
            <KText type={subtitleTextType} style={{ color: colors.text400 }}>
              {subtitle}
            </KText>
          )}
        </View>
        <View style={styles.trailing}>
          {!!caption && (
            <KText type="p-sm" style={styles.caption}>
              {caption}
            </KText>
          )}
          {!!badge && (
            <View style={styles.badge}>
              <KText type="p-xxs" style={{ color: colors.textButton }}>
                {typeof badge === 'number' && badge > 99 ? '99+' : badge}
              </KText>
            </View>
          )}
          {showChevron && <ChevronRightIcon fill={colors.text100} opacity={0.3} style={styles.chevron} />}
        </View>
      </TouchableOpacity>
    </>
  );
}

/**
 * The badge's radius is half its minimum size, 11 of 22, so a single digit sits in a circle and a
 * longer text stretches it into a pill.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    divider: { height: 1, marginVertical: 12, backgroundColor: colors.border100 },
    row: { minHeight: 36, flexDirection: 'row', alignItems: 'center', gap: 12 },
    image: { width: 24, height: 24 },
    texts: { flex: 1, justifyContent: 'center' },
    /** Without a caption or badge, texts come closer to the chevron: so the longest words fit on a narrow phone. */
    longTexts: { marginRight: -10 },
    /** Leaves the title room for its longest word on a narrow phone. */
    trailing: { flexDirection: 'row', alignItems: 'center', gap: 4, maxWidth: '45%' },
    caption: { color: colors.text100, marginRight: 8, flexShrink: 1, textAlign: 'right' },
    badge: {
      minWidth: 22,
      minHeight: 22,
      paddingHorizontal: 5,
      borderRadius: 11,
      marginRight: 12,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.textBrand,
    },
    chevron: { marginLeft: 4 },
  });
