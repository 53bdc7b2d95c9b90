import type { FocusEvent } from 'react';

/** A browser has no keyboard to hide: there the focus leaves the row. */
export const useKeyboardHiding = (isAwaited: boolean, onHide: () => void) => ({
  onBlur: ({ currentTarget, relatedTarget }: FocusEvent) => {
    if (isAwaited && !currentTarget.contains(relatedTarget)) onHide();
  },
});
