import type { FocusEvent } from 'react';

/** Browsers don't report the keyboard, so here `onHide` runs when the focus leaves the row. */
export const useKeyboardHiding = (isAwaited: boolean, onHide: () => void) => ({
  onBlur: ({ currentTarget, relatedTarget }: FocusEvent) => {
    if (isAwaited && !currentTarget.contains(relatedTarget)) onHide();
  },
});
