import { type ReactNode, useState } from 'react';
import { type ColorValue, StyleSheet, TouchableOpacity, View } from 'react-native';
import Animated from 'react-native-reanimated';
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
  points: string[];
  pointerColor?: ColorValue;
};

/** What speaks for a paid service; its points unfold at a tap. */
export function PromotionInfo({ title, titleType = 'h-lg', subTitle, icon, points, pointerColor }: PromotionInfoProps) {
  const styles = useStyles(makeStyles);
  const [isExpanded, setIsExpanded] = useState(false);
  const [paddingBottom, setPaddingBottom] = useState(10);

  return (
    <ExpandableContainer
      isExpanded={isExpanded}
      containerStyle={[styles.card, { paddingBottom }]}
      contentStyle={styles.content}
    >
      {(chevronStyle) => (
        <>
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityState={{ expanded: isExpanded }}
            activeOpacity={0.6}
            onPress={() => setIsExpanded(!isExpanded)}
            style={[styles.header, (isExpanded || !!subTitle) && styles.atTop]}
          >
            <View
              style={styles.titleBlock}
              onLayout={({ nativeEvent: { layout } }) => setPaddingBottom(layout.height + 3)}
            >
              {icon}
              <View style={styles.titles}>
                <KText type={titleType} style={[styles.text, !!icon && styles.besideIcon]}>
                  {title}
                </KText>
                {!!subTitle && (
                  <KText type="p-sm" style={styles.text}>
                    {subTitle}
                  </KText>
                )}
              </View>
            </View>
            <Animated.View style={chevronStyle}>
              <DropDownChevronIcon />
            </Animated.View>
          </TouchableOpacity>
          {isExpanded &&
            points.map((point) => (
              <View key={point} style={styles.point}>
                <StarBulletPoint color={pointerColor} />
                <KText type="p-md" style={[styles.text, styles.pointText]}>
                  {point}
                </KText>
              </View>
            ))}
        </>
      )}
    </ExpandableContainer>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    card: { paddingTop: 28, borderWidth: 1, borderRadius: 12, borderColor: colors.border100 },
    content: { position: 'absolute', top: 0, width: '100%', minHeight: 54, alignItems: 'center', padding: 16 },
    header: { width: '100%', flexDirection: 'row', alignItems: 'center' },
    atTop: { alignItems: 'flex-start' },
    titleBlock: { flex: 1, flexDirection: 'row', paddingRight: 20 },
    titles: { flex: 1, gap: 8 },
    text: { color: colors.text100 },
    besideIcon: { marginLeft: 8 },
    point: { width: '100%', flexDirection: 'row', gap: 10, marginTop: 8 },
    pointText: { flex: 1, lineHeight: 24 },
  });
