import { createContext, type RefObject, useContext } from 'react';

type SwipeContextValue = {
  /** From the start of a swipe until shortly after the row has closed again. */
  isSwipingRef: RefObject<boolean>;
};

export const SwipeContext = createContext<SwipeContextValue | undefined>(undefined);

/** For what stands in a row of a `SwipeableList`: while the row is being swiped, a press on it is none. */
export const useSwipeContext = () => useContext(SwipeContext);
