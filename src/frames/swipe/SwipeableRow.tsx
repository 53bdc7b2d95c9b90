/*
 * Wraps any content in a row that can be dragged aside to show round buttons on its left or right.
 * The buttons are worked out from the item at each render, and their number sets which sides open
 * and how far a drag must go. One handle serves the swipe hint, the buttons and the page, which
 * gets it when the row is about to open.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { whileFocused } from '@/platform/whileFocused';
import { useAppSelector } from '@/store/hooks';
import { CAction } from '@/ui/buttons/CAction';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useFrameSize } from '@/ui/useFrameSize';
import { playSwipeHint } from './playSwipeHint';
import type { SwipeButton, SwipeButtons } from './SwipeButton';
import { SwipeFrame, type SwipeHandle } from './SwipeFrame';

type SwipeableRowProps<Item> = {
  /** Given to the buttons' actions. */
  item: Item;
  leftButtons?: SwipeButtons<Item>;
  rightButtons?: SwipeButtons<Item>;
  /**
   * The row doesn't close others by itself. A page that wants one open row at a time has to keep
   * this handle and close it.
   */
  onSwipeableWillOpen?: (row: SwipeHandle) => void;
  children: ReactNode;
};

/** A swipeable row with round buttons, for pages that don't use a `SwipeableList`. */
export function SwipeableRow<Item>({
  item,
  leftButtons,
  rightButtons,
  onSwipeableWillOpen,
  children,
}: SwipeableRowProps<Item>) {
  const { colors } = useAppTheme();
  const row = useRef<SwipeHandle>(null);
  // Serves as the button's size and as `buttonRoom`. With the margins of 6, a button takes 42 + 12
  // = 54, just what the drag threshold counts.
  const size = useFrameSize().width <= 320 ? 36 : 42;
  const isHintSeen = useAppSelector(({ user }) => !!user.tutorial.listSwipe);
  const left = leftButtons?.(item) ?? [];
  const right = rightButtons?.(item) ?? [];

  useEffect(() => {
    // Only buttons on the right bring the hint. The effect depends on their number because the
    // array may be a new one at each render, which would start the hint again.
    if (right.length > 0 && !isHintSeen) return playSwipeHint(row);
  }, [right.length, isHintSeen]);

  const renderButtons = (buttons: SwipeButton<Item>[], side: 'Left' | 'Right') => (
    <View
      {...whileFocused(
        () => row.current?.[`open${side}`](),
        () => row.current?.close(),
      )}
      style={[styles.buttons, side === 'Left' ? { paddingLeft: 6 } : { paddingRight: 6 }]}
    >
      {buttons.map(({ image: Drawing, backgroundColor, disabled, accessibilityLabel, onPress }, index) => (
        <CAction
          key={index}
          event={`swipeableRow${side}Button_${index}`}
          accessibilityLabel={accessibilityLabel}
          isDisabled={disabled}
          onPress={() => {
            // The row begins to close before the action runs, so it doesn't wait for what the
            // action does.
            row.current?.close();
            onPress(item);
          }}
          style={[styles.button, { width: size, height: size, backgroundColor: disabled ? '#999' : backgroundColor }]}
        >
          <Drawing width={size * 0.6} height={size * 0.6} color="#fff" />
        </CAction>
      ))}
    </View>
  );

  return (
    <SwipeFrame
      row={row}
      buttonRoom={size}
      leftCount={left.length}
      rightCount={right.length}
      renderLeft={() => renderButtons(left, 'Left')}
      renderRight={() => renderButtons(right, 'Right')}
      onSwipeableWillOpen={() => row.current && onSwipeableWillOpen?.(row.current)}
    >
      <View style={{ backgroundColor: colors.bgPrimary }}>{children}</View>
    </SwipeFrame>
  );
}

/**
 * The radius of 24 is more than half of either size, 21 or 18, so the buttons are full circles.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', alignItems: 'center' },
  button: { marginHorizontal: 6, borderRadius: 24, alignItems: 'center', justifyContent: 'center' },
});
