import { type ReactElement, type RefObject, useEffect, useRef } from 'react';
import type { FlatListProps } from 'react-native';
import Animated from 'react-native-reanimated';
import type { Id } from '@/api/replies';
import { movingRows } from '@/platform/movingRows';
import { useAppSelector } from '@/store/hooks';
import { playSwipeHint } from './playSwipeHint';
import type { SwipeButtons } from './SwipeButton';
import { SwipeableListRow } from './SwipeableListRow';
import type { SwipeHandle } from './SwipeFrame';

type Entry = { id: Id };
type Row = RefObject<SwipeHandle | null>;

type SwipeableListProps<Item extends Entry> = Omit<
  FlatListProps<Item>,
  'data' | 'renderItem' | 'keyExtractor' | 'CellRendererComponent'
> & {
  data: Item[];
  /**
   * Pass the same function at each render, also for the buttons, so that only changed rows are drawn again. React's
   * compiler sees to that for functions made directly in the component, not in a nested function.
   */
  renderItem: (row: { item: Item; index: number }) => ReactElement | null;
  leftButtons?: SwipeButtons<Item>;
  rightButtons?: SwipeButtons<Item>;
  /** Without a number, a side doesn't open. */
  numLeftButtons?: number;
  numRightButtons?: number;
  /** Closes the open row as soon as it is set. */
  closeSwipeables?: boolean;
  /** Has no effect: rows bring their own separators. */
  hasSeparator?: boolean;
};

/** A list whose rows are dragged aside to show buttons, one row at a time. */
export function SwipeableList<Item extends Entry>({
  renderItem,
  leftButtons,
  rightButtons,
  numLeftButtons = 0,
  numRightButtons = 0,
  closeSwipeables,
  hasSeparator: _,
  ...props
}: SwipeableListProps<Item>) {
  const openRow = useRef<Row>(null);
  const isHinted = useRef(false);
  const isHintSeen = useAppSelector(({ user }) => !!user.tutorial.listSwipe);

  useEffect(() => {
    if (closeSwipeables) openRow.current?.current?.close();
  }, [closeSwipeables]);

  const keepOneOpen = (row: Row) => {
    if (openRow.current !== row) openRow.current?.current?.close();
    openRow.current = row;
  };

  /** Once for each list, on its first row. */
  const hint = (row: Row) => {
    if (isHintSeen || isHinted.current) return;
    isHinted.current = true;
    return playSwipeHint(row);
  };

  return (
    <Animated.FlatList
      {...props}
      {...changedRowsOnly}
      itemLayoutAnimation={movingRows}
      keyExtractor={getKey}
      renderItem={({ item, index }) => (
        <SwipeableListRow
          item={item}
          leftButtons={leftButtons}
          rightButtons={rightButtons}
          numLeftButtons={numLeftButtons}
          numRightButtons={numRightButtons}
          onWillOpen={keepOneOpen}
          onMount={index === 0 ? hint : undefined}
        >
          {renderItem({ item, index })}
        </SwipeableListRow>
      )}
    />
  );
}

/** React Native's types lack it. */
const changedRowsOnly = { strictMode: true };

const getKey = ({ id }: Entry) => `slv-${id}`;
