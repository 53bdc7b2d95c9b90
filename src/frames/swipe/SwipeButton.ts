import type { FC } from 'react';
import type { SvgProps } from 'react-native-svg';

/** A button that shows when its row is dragged aside. */
export type SwipeButton<Item> = {
  image: FC<SvgProps>;
  /** The colour of a round button; in a `SwipeableList`, the colour of a left button's icon. */
  backgroundColor?: string;
  /** In a `SwipeableList`, the colour of a right button's icon. */
  tintColor?: string;
  disabled?: boolean;
  accessibilityLabel?: string;
  onPress: (item: Item) => void;
};

export type SwipeButtons<Item> = (item: Item) => SwipeButton<Item>[] | undefined;
