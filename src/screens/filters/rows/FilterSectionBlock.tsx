/*
 * Wraps a section of filters in a themed card, with an optional description above it and an
 * optional title inside. On iOS the block fades in and out and springs to a new position when the
 * layout changes; elsewhere it is a plain view. That choice is made once, when the module loads,
 * and shared by all blocks.
 */
import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import Animated, { Easing, FadeInUp, FadeOutUp, LinearTransition } from 'react-native-reanimated';
import { KText } from '@/ui/text/KText';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { themeSection } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';

type FilterSectionBlockProps = {
  title?: string;
  description?: string;
  noPadding?: boolean;
  /** The first block; it joins the header above. */
  isFirstElement?: boolean;
  /** Lies inside another block and draws no card of its own. */
  isInner?: boolean;
  children?: ReactNode;
};

/** The card around one section of the filters. */
export function FilterSectionBlock({
  title,
  description,
  noPadding,
  isFirstElement,
  isInner,
  children,
}: FilterSectionBlockProps) {
  const { dark, colors } = useAppTheme();

  // An inner block keeps the motion but ignores title, description and the padding options; just
  // the children are drawn.
  if (isInner) return <Block {...motion}>{children}</Block>;
  return (
    <Block {...motion} style={isFirstElement ? undefined : styles.block}>
      {!!description && (
        <TextWrapper color="veryLight" style={styles.description}>
          {description}
        </TextWrapper>
      )}
      <View
        style={[
          styles.card,
          isFirstElement && styles.firstCard,
          noPadding ? styles.hairline : styles.padding,
          themeSection[Number(dark)],
        ]}
      >
        {!!title && (
          <KText type="display-lg" accessibilityRole="header" style={[styles.title, { color: colors.text100 }]}>
            {title}
          </KText>
        )}
        {children}
      </View>
    </Block>
  );
}

const easing = Easing.out(Easing.quad);
const isAnimated = Platform.OS === 'ios';
/**
 * Chosen outside the component so that its type stays the same between renders. A new type would
 * make React remount the children and lose their state.
 */
const Block = isAnimated ? Animated.View : View;
/**
 * Outside iOS this is false, and spreading false into JSX adds no props, so the plain `View` gets
 * none of the animation settings.
 */
const motion = isAnimated && {
  entering: FadeInUp.duration(240).easing(easing),
  exiting: FadeOutUp.duration(240).easing(easing),
  layout: LinearTransition.springify().damping(18).mass(0.4),
};

const styles = StyleSheet.create({
  block: { marginTop: 24 },
  description: { fontSize: 14, marginHorizontal: 10, marginBottom: 10 },
  card: { borderRadius: 12, overflow: 'hidden' },
  firstCard: { borderTopLeftRadius: 0, borderTopRightRadius: 0 },
  padding: { paddingTop: 20, paddingLeft: 20, paddingBottom: 20, paddingRight: 16 },
  hairline: { borderWidth: StyleSheet.hairlineWidth },
  title: { marginBottom: 20 },
});
