/*
 * Shows one feature as a card: title, description and steps at the top, and a picture that reaches
 * the card's edges at the bottom. The card can be used alone or in a carousel of fixed height. For
 * the latter it measures only its block of texts and reports that height through `onTextsHeight`,
 * so the parent can make enough room for them.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { AnnouncementFeature } from '@/api/endpoints/FeatureAnnouncement';
import { CachedImage } from '@/ui/images/CachedImage';
import { HTMLText } from '@/ui/text/HTMLText';
import { KText } from '@/ui/text/KText';
import { StarBulletPoint } from '@/ui/rows/StarBulletPoint';
import type { Theme } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useFrameSize } from '@/ui/useFrameSize';
import { useStyles } from '@/ui/theme/useStyles';

type FeatureCardProps = AnnouncementFeature & {
  /**
   * Applied last, so it can override the card's own look, including its width.
   */
  style?: StyleProp<ViewStyle>;
  /** Reports the smallest height at which all texts show. */
  onTextsHeight?: (height: number) => void;
};

export function FeatureCard({
  title,
  description,
  steps = [],
  image,
  darkImage,
  style,
  onTextsHeight,
}: FeatureCardProps) {
  const { dark, colors } = useAppTheme();
  const styles = useStyles(makeStyles);
  const { width } = useFrameSize();
  // There is no fallback to the other theme's picture: if the one for the current theme is
  // missing, the card shows texts only.
  const picture = dark ? darkImage : image;

  // The card is 32 narrower than the frame, which leaves 16 on both sides when it is centred: 358
  // in a frame of 390. The reported height includes the padding of `texts`, 24 above and 20 below.
  return (
    <View style={[styles.card, { width: width - 32 }, style]}>
      <View style={styles.texts} onLayout={({ nativeEvent }) => onTextsHeight?.(nativeEvent.layout.height)}>
        <KText type="h-lg" style={styles.title}>
          {title}
        </KText>
        {!!description && <HTMLText html={description} baseStyle={styles.text} />}
        {steps.length > 0 && (
          <View style={styles.steps}>
            {steps.map((step, position) => (
              <View key={position} style={styles.step}>
                <StarBulletPoint color={colors.text100} style={styles.bullet} />
                <View style={styles.stepText}>
                  <HTMLText html={step} baseStyle={styles.text} />
                </View>
              </View>
            ))}
          </View>
        )}
      </View>
      {!!picture && <CachedImage source={{ uri: picture }} style={styles.picture} />}
    </View>
  );
}

/**
 * The picture's margin of -24 cancels the card's horizontal padding of 24; change both together.
 * The card's `overflow` clips the picture to the round corners.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    card: {
      justifyContent: 'space-between',
      overflow: 'hidden',
      borderRadius: 16,
      paddingHorizontal: 24,
      backgroundColor: colors.controlDefault,
    },
    texts: { paddingTop: 24, paddingBottom: 20 },
    title: { color: colors.text100, marginBottom: 4 },
    text: { color: colors.text100 },
    steps: { gap: 10, marginTop: 10 },
    step: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    bullet: { marginTop: 0, flexShrink: 0 },
    stepText: { flexShrink: 1 },
    // In a carousel all cards are equally high: the picture shrinks to make room for long texts.
    picture: { height: 218, flexShrink: 1, marginHorizontal: -24 },
  });
