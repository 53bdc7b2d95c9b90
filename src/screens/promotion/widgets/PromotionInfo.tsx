/*
 * Draws a card whose header opens and closes a list of points. `isExpanded` is kept here and
 * drives both the animation in `ExpandableContainer` and whether the points are rendered at all.
 * The container measures its content on layout and glides to that height, while this component
 * places the chevron that the container turns.
 */
import { type ReactNode, useState } from 'react';
import { type ColorValue, StyleSheet, TouchableOpacity, View } from 'react-native';
import { DropDownChevronIcon } from '@/ui/icons/DropDownChevronIcon';
import { StarBulletPoint } from '@/ui/rows/StarBulletPoint';
import { KText, type KTextType } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { ExpandableContainer } from './ExpandableContainer';

type PromotionInfoProps = {
  title: string;
  titleType?: KTextType;
  subTitle?: string;
  icon?: ReactNode;
  /**
   * The text serves as key, so one list must not hold the same point twice.
   */
  points: string[];
  pointerColor?: ColorValue;
};

/** Describes a paid service; a press shows its advantages. */
export function PromotionInfo({ title, titleType = 'h-lg', subTitle, icon, points, pointerColor }: PromotionInfoProps) {
  const styles = useStyles(makeStyles);
  // Points exist only while this is true. On opening they are mounted first, and the container
  // then follows their measured height; on closing they disappear at once, while the container is
  // still gliding shut.
  const [isExpanded, setIsExpanded] = useState(false);

  // With a title alone, the header is centred while closed and aligns to the top when opened; with
  // a subtitle it is at the top in both states.
  return (
    <View style={styles.card}>
      <ExpandableContainer
        isExpanded={isExpanded}
        chevronIcon={<DropDownChevronIcon />}
        contentStyle={styles.points}
        renderHeader={(renderChevron) => (
          <TouchableOpacity
            accessibilityRole="button"
            aria-expanded={isExpanded}
            activeOpacity={0.6}
            onPress={() => setIsExpanded(!isExpanded)}
            style={[styles.header, (isExpanded || !!subTitle) && styles.atTop]}
          >
            {icon}
            <View style={styles.titles}>
              <KText type={titleType} style={styles.text}>
                {title}
              </KText>
              {!!subTitle && (
                <KText type="p-sm" style={styles.text}>
                  {subTitle}
                </KText>
              )}
            </View>
            {renderChevron()}
          </TouchableOpacity>
        )}
      >
        {() =>
          isExpanded &&
          points.map((point) => (
            <View key={point} style={styles.point}>
              <StarBulletPoint color={pointerColor} />
              <KText type="p-md" style={[styles.text, styles.pointText]}>
                {point}
              </KText>
            </View>
          ))
        }
      </ExpandableContainer>
    </View>
  );
}

/**
 * `points` is absolute so that its measured height doesn't depend on the container's animated one,
 * and it then needs a width of its own. Three points of 24 each would measure 104: 72 for the
 * lines, 16 for two gaps and 16 for the bottom padding.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    card: { borderWidth: 1, borderRadius: 12, borderColor: colors.border100 },
    header: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 16 },
    atTop: { alignItems: 'flex-start' },
    titles: { flex: 1, gap: 8, paddingRight: 12 },
    text: { color: colors.text100 },
    points: { position: 'absolute', width: '100%', gap: 8, paddingHorizontal: 16, paddingBottom: 16 },
    point: { flexDirection: 'row', gap: 10 },
    pointText: { flex: 1, lineHeight: 24 },
  });
