/*
 * Draws one tooltip in two steps, because its place depends on sizes known only after layout. The
 * bubble is first laid out unseen while the anchor, the free space and the bubble itself are
 * measured into state. Once all three are there, `placeTooltip` works out the position, and the
 * bubble and its arrow appear.
 */
import { useLayoutEffect, useState, type RefObject } from 'react';
import { StyleSheet, View, type LayoutChangeEvent, type LayoutRectangle } from 'react-native';
import type { Theme } from '../theme/theme';
import { placeTooltip, TOOLTIP_ARROW } from './placeTooltip';
import { useStyles } from '../theme/useStyles';
import type { TooltipAnchor, TooltipProps } from './useTooltip';

/** A bubble that points at its anchor. Both are inside `region`, and the bubble stays within it. */
export function Tooltip({
  region,
  anchor,
  placement,
  content,
}: TooltipProps & { region: RefObject<View | null>; anchor: TooltipAnchor }) {
  const styles = useStyles(makeStyles);
  const [anchorBox, setAnchorBox] = useState<LayoutRectangle>();
  const [space, setSpace] = useState<LayoutRectangle>();
  const [bubble, setBubble] = useState<LayoutRectangle>();

  // Layout effects run after the refs are set, so both views can be measured here. The refs stay
  // the same objects, so this doesn't run again when the anchor merely moves.
  useLayoutEffect(() => {
    if (!region.current) return;
    // Measured relative to the region, whose area the outer view fills, so the anchor's box and
    // the bubble's position share one origin.
    anchor.current?.measureLayout(region.current, (x, y, width, height) => setAnchorBox({ x, y, width, height }));
  }, [region, anchor]);

  // Undefined until all three boxes are known. An anchor of 20 × 20 at (140, 200) and a bubble of
  // 200 × 40 in a space of 300 × 500 give left 150 − 100 = 50 and top 200 − 5 − 40 = 155.
  const place = anchorBox && space && bubble && placeTooltip(anchorBox, space, bubble, placement);

  return (
    <View style={[StyleSheet.absoluteFill, styles.space]} onLayout={keep(setSpace)}>
      <View
        role="tooltip"
        onLayout={keep(setBubble)}
        style={[styles.bubble, place ? { left: place.left, top: place.top } : styles.unplaced]}
      >
        {content}
      </View>
      {place && (
        <View
          style={[
            styles.arrow,
            { left: place.arrowLeft, top: place.arrowTop },
            place.isAbove ? styles.arrowDown : styles.arrowUp,
          ]}
        />
      )}
    </View>
  );
}

/**
 * Turns a state setter into an `onLayout` handler that stores the box.
 */
const keep =
  (setBox: (box: LayoutRectangle) => void) =>
  ({ nativeEvent }: LayoutChangeEvent) =>
    setBox(nativeEvent.layout);

/**
 * Stays outside the component because `useStyles` caches by this function. `pointerEvents: 'none'`
 * lets touches through to what lies under the full-size layer.
 */
const makeStyles = ({ colors, dark }: Theme) => {
  const color = dark ? colors.border100 : colors.text200;
  // The arrow is a view without a size of its own: two transparent side borders of 5 and one
  // coloured border of 5 form a triangle 10 wide and 5 high.
  return StyleSheet.create({
    space: { pointerEvents: 'none', zIndex: 1 },
    bubble: {
      position: 'absolute',
      maxWidth: 280,
      paddingVertical: 8,
      paddingHorizontal: 12,
      borderRadius: 8,
      backgroundColor: color,
    },
    unplaced: { opacity: 0 },
    arrow: {
      position: 'absolute',
      borderLeftWidth: TOOLTIP_ARROW.width / 2,
      borderRightWidth: TOOLTIP_ARROW.width / 2,
      borderLeftColor: 'transparent',
      borderRightColor: 'transparent',
    },
    arrowDown: { borderTopWidth: TOOLTIP_ARROW.height, borderTopColor: color },
    arrowUp: { borderBottomWidth: TOOLTIP_ARROW.height, borderBottomColor: color },
  });
};
