import type { FC } from 'react';
import type { SvgProps } from 'react-native-svg';

/** A button that shows when its row is dragged aside. */
export type SwipeButton<Item> = {
  image: FC<SvgProps>;
  /** The fill of a round button; in a list, the icon of a left one. */
  backgroundColor?: string;
  /** In a list, the icon of a right button. */
  tintColor?: string;
  disabled?: boolean;
  accessibilityLabel?: string;
  onPress: (item: Item) => void;
};

export type SwipeButtons<Item> = (item: Item) => SwipeButton<Item>[] | undefined;
