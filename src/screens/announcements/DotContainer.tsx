/*
 * Draws a row or column of dots that follows `curPage`. Up to four dots stand still in a plain
 * view; a longer row sits in a scroll view that doesn't react to touch, so `showCurrent` is what
 * moves it. `getDotStyle` gives each drawn dot its size and opacity for the current page, and
 * `VisibleDot` animates towards them. On the first pages, dots far ahead are replaced by spacers.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { getDotStyle } from './dotStyle';

const DURATION = 300;
/** With more dots, the row scrolls. */
const MOST_AT_REST = 4;
const SMALLEST = 3;
const MARGIN = 3;

type DotContainerProps = {
  /** From 0. */
  curPage: number;
  maxPage: number;
  /** Scales everything; never below 1. */
  sizeRatio?: number;
  activeDotColor: string;
  inactiveDotColor?: string;
  vertical?: boolean;
};

/** Dots for the pages of a carousel. In a long row, the outer dots are smaller, and the row scrolls along. */
export function DotContainer({
  curPage,
  maxPage,
  sizeRatio = 1,
  activeDotColor,
  inactiveDotColor,
  vertical = false,
}: DotContainerProps) {
  const ratio = Math.max(1, sizeRatio);
  const scrollRef = useRef<ScrollView>(null);

  const showCurrent = (animated: boolean) => {
    // At ratio 1 a smallest dot takes up 9: its size of 3 and a margin of 3 on both sides. Page 2
    // gives 18 + (2 - 4) * 9 = 0, and the lower pages would be negative, so the row rests until
    // page 3, which gives 9. Page 5 gives 27.
    const offset = Math.max(0, 18 + (curPage - 4) * 9 * ratio);
    scrollRef.current?.scrollTo(vertical ? { y: offset, animated } : { x: offset, animated });
  };

  // Scrolls only when the page changes: `onLayout` sets the first position.
  const shownPage = useRef(curPage);
  // Without a dependency list this runs after every render; the ref is what stops a render with an
  // unchanged page from scrolling again.
  useEffect(() => {
    if (shownPage.current === curPage) return;
    shownPage.current = curPage;
    showCurrent(true);
  });

  // The dots get a clamped page, so one of them stays active even if `curPage` is out of range:
  // with 5 pages, page 7 marks dot 4.
  const dots = Array.from({ length: maxPage }, (_, idx) => (
    <Dot
      key={idx}
      idx={idx}
      curPage={Math.min(Math.max(curPage, 0), maxPage - 1)}
      maxPage={maxPage}
      sizeRatio={ratio}
      activeColor={activeDotColor}
      inactiveColor={inactiveDotColor}
    />
  ));
  const direction = vertical ? styles.column : styles.row;
  const length = 84 * ratio;

  if (maxPage <= MOST_AT_REST) return <View style={direction}>{dots}</View>;
  return (
    <View
      style={[direction, vertical ? { maxHeight: length } : { maxWidth: length }]}
      onLayout={() => showCurrent(false)}
    >
      <ScrollView
        ref={scrollRef}
        horizontal={!vertical}
        scrollEnabled={false}
        bounces={false}
        showsHorizontalScrollIndicator={false}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        <EmptyDot sizeRatio={ratio} />
        <EmptyDot sizeRatio={ratio} />
        {dots}
        <EmptyDot sizeRatio={ratio} />
        <EmptyDot sizeRatio={ratio} />
      </ScrollView>
    </View>
  );
}

type DotProps = {
  idx: number;
  curPage: number;
  maxPage: number;
  sizeRatio: number;
  activeColor: string;
  inactiveColor?: string;
};

function Dot(props: DotProps) {
  const { idx, curPage, sizeRatio } = props;
  // On page 0, dots 0 to 4 are drawn and later ones are spacers; on page 3, dot 5 is drawn too.
  // From page 4 on, none is held back. A spacer is as large as the smallest dot, so the row keeps
  // its length.
  const isOutOfSight = (curPage < 3 && idx > 4) || (curPage === 3 && idx > 5);
  return isOutOfSight ? <EmptyDot sizeRatio={sizeRatio} /> : <VisibleDot {...props} />;
}

function VisibleDot({ idx, curPage, maxPage, sizeRatio, activeColor, inactiveColor = activeColor }: DotProps) {
  const look = getDotStyle(idx, curPage, maxPage);
  const newSize = look.size * sizeRatio;
  const newColor = idx === curPage ? activeColor : inactiveColor;
  // A dot that takes a spacer's place mounts at the spacer's size and grows from there, so the row
  // doesn't jump. The colour starts at its target and fades only when it changes later.
  const size = useSharedValue(SMALLEST * sizeRatio);
  const opacity = useSharedValue(0.2);
  const color = useSharedValue(newColor);

  useEffect(() => {
    size.set(withTiming(newSize, { duration: DURATION }));
    opacity.set(withTiming(look.opacity, { duration: DURATION }));
    color.set(withTiming(newColor, { duration: DURATION }));
  }, [size, opacity, color, newSize, look.opacity, newColor]);

  const style = useAnimatedStyle(() => ({
    width: size.get(),
    height: size.get(),
    borderRadius: size.get() / 2,
    opacity: opacity.get(),
    backgroundColor: color.get(),
  }));

  return <Animated.View style={[{ margin: MARGIN * sizeRatio }, style]} />;
}

/** An invisible spacer. */
const EmptyDot = ({ sizeRatio }: { sizeRatio: number }) => (
  <View style={{ width: SMALLEST * sizeRatio, height: SMALLEST * sizeRatio, margin: MARGIN * sizeRatio }} />
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  column: { alignItems: 'center' },
  content: { alignItems: 'center', justifyContent: 'center' },
});
