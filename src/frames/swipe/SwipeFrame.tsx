import type { ReactNode, RefObject } from 'react';
import ReanimatedSwipeable, {
  type SwipeableMethods,
  type SwipeableProps,
} from 'react-native-gesture-handler/ReanimatedSwipeable';
import { useAppTheme } from '@/ui/theme/useAppTheme';

export type SwipeHandle = SwipeableMethods;

type SwipeFrameProps = Pick<
  SwipeableProps,
  'onSwipeableWillOpen' | 'onSwipeableOpenStartDrag' | 'onSwipeableCloseStartDrag' | 'onSwipeableClose'
> & {
  row: RefObject<SwipeHandle | null>;
  /** The width of a button, as the drag threshold counts it; a list's buttons are a little wider. */
  buttonRoom: number;
  leftCount: number;
  rightCount: number;
  renderLeft: () => ReactNode;
  renderRight: () => ReactNode;
  children: ReactNode;
};

/** The movement that all swipeable rows share. */
export function SwipeFrame({
  row,
  buttonRoom,
  leftCount,
  rightCount,
  renderLeft,
  renderRight,
  ...props
}: SwipeFrameProps) {
  const { colors } = useAppTheme();
  /** How far a row has to be dragged to stay open. */
  const getThreshold = (count: number) => (buttonRoom + 12) * count + 12;

  return (
    <ReanimatedSwipeable
      {...props}
      ref={row}
      friction={1}
      overshootFriction={2}
      animationOptions={animation}
      overshootLeft={leftCount > 0}
      overshootRight={rightCount > 0}
      leftThreshold={getThreshold(leftCount)}
      rightThreshold={getThreshold(rightCount)}
      renderLeftActions={leftCount > 0 ? renderLeft : undefined}
      renderRightActions={rightCount > 0 ? renderRight : undefined}
      containerStyle={{ backgroundColor: colors.bgSecondary }}
    />
  );
}

/** Ends the animation once it looks finished, half a second earlier: until its end, the row ignores presses. */
const animation = { energyThreshold: 1e-4 };
