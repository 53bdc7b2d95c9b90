import { createContext, type RefObject, useContext } from 'react';

type SwipeContextValue = {
  /** From the start of a swipe until shortly after the row has closed again. */
  isSwipingRef: RefObject<boolean>;
};

export const SwipeContext = createContext<SwipeContextValue | undefined>(undefined);

/** For the content of a `SwipeableList` row, which has to ignore presses while the row is being swiped. */
export const useSwipeContext = () => useContext(SwipeContext);
