/*
 * Draws one list row that can be dragged aside to show buttons, and tells its content whether a
 * swipe is going on. A drag sets a shared ref, which the content gets through `SwipeContext`; the
 * ref is cleared shortly after the row has closed. The row's handle goes up through `onWillOpen`,
 * so that the list can close another row, and the buttons use the same handle to close their own.
 */
import { type ReactNode, type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { whileFocused } from '@/platform/whileFocused';
import { CAction } from '@/ui/buttons/CAction';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useFrameSize } from '@/ui/useFrameSize';
import type { SwipeButtons } from './SwipeButton';
import { SwipeFrame, type SwipeHandle } from './SwipeFrame';
import { SwipeContext } from './useSwipeContext';

type Row = RefObject<SwipeHandle | null>;

type SwipeableListRowProps<Item> = {
  item: Item;
  leftButtons?: SwipeButtons<Item>;
  rightButtons?: SwipeButtons<Item>;
  /**
   * The counts decide whether a side opens and how far it must be dragged; the buttons drawn come
   * from the functions above. The two have to agree: with a count of 0, a side's buttons are never
   * drawn.
   */
  numLeftButtons: number;
  numRightButtons: number;
  onWillOpen: (row: Row) => void;
  /** May return a function that runs on unmount. */
  onMount?: (row: Row) => (() => void) | undefined;
  children: ReactNode;
};

/** In ms: so soon after a swipe, a press still belongs to it. */
const SWIPE_ECHO = 100;

export function SwipeableListRow<Item>({
  item,
  leftButtons,
  rightButtons,
  numLeftButtons,
  numRightButtons,
  onWillOpen,
  onMount,
  children,
}: SwipeableListRowProps<Item>) {
  const { colors } = useAppTheme();
  const isNarrow = useFrameSize().width <= 320;
  // The drawn size, 6 more than the `buttonRoom` given to the frame. With two buttons on a wide
  // screen, the row stays open after (42 + 12) · 2 + 12 = 120.
  const size = isNarrow ? 38 : 48;
  const row = useRef<SwipeHandle>(null);
  // A ref and not state, so that a swipe doesn't draw the row again. It stays true while a dragged
  // row is open.
  const isSwipingRef = useRef(false);
  const echo = useRef<ReturnType<typeof setTimeout>>(undefined);

  // Runs once, on mounting, even if `onMount` changes later; what it returns becomes the effect's
  // cleanup.
  const mounted = useEffectEvent(() => onMount?.(row));
  useEffect(() => mounted(), []);
  useEffect(() => () => clearTimeout(echo.current), []);

  const startSwipe = () => {
    // Without this, the timer of a swipe that ended less than 100 ms ago would clear the flag in
    // the middle of the new one.
    clearTimeout(echo.current);
    isSwipingRef.current = true;
  };

  const endSwipe = () => {
    clearTimeout(echo.current);
    echo.current = setTimeout(() => {
      isSwipingRef.current = false;
    }, SWIPE_ECHO);
  };

  const renderButtons = (side: 'Left' | 'Right') => {
    const buttons = (side === 'Left' ? leftButtons : rightButtons)?.(item) ?? [];
    return (
      <View
        {...whileFocused(
          () => row.current?.[`open${side}`](),
          () => row.current?.close(),
        )}
        style={styles.buttons}
      >
        {buttons.map(({ image: Drawing, backgroundColor, tintColor, disabled, accessibilityLabel, onPress }, index) => (
          <CAction
            key={index}
            event={`swipeableList${side}Button_${index}`}
            accessibilityLabel={accessibilityLabel}
            isDisabled={disabled}
            onPress={() => {
              row.current?.close();
              onPress(item);
            }}
            style={[styles.button, { width: size, height: size }]}
          >
            <Drawing
              width={32}
              height={32}
              color={disabled ? colors.textDisabled : side === 'Left' ? backgroundColor : tintColor}
            />
          </CAction>
        ))}
      </View>
    );
  };

  return (
    <SwipeFrame
      row={row}
      buttonRoom={isNarrow ? 32 : 42}
      leftCount={numLeftButtons}
      rightCount={numRightButtons}
      renderLeft={() => renderButtons('Left')}
      renderRight={() => renderButtons('Right')}
      onSwipeableWillOpen={() => onWillOpen(row)}
      onSwipeableOpenStartDrag={startSwipe}
      onSwipeableCloseStartDrag={startSwipe}
      onSwipeableClose={endSwipe}
    >
      <SwipeContext value={{ isSwipingRef }}>{children}</SwipeContext>
    </SwipeFrame>
  );
}

/**
 * A wide button takes 48 + 2 · 4 = 56 across, while the drag threshold counts 42 + 12 = 54.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', alignItems: 'center', paddingRight: 6 },
  button: { marginHorizontal: 4, alignItems: 'center', justifyContent: 'center' },
});
