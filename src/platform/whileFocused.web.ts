import type { FocusEvent } from 'react';

/**
 * Opens the row only if the focus ring is visible. After a swipe and a tap, the focus comes back without a ring, and
 * the row stays closed.
 */
export const whileFocused = (show: () => void, hide: () => void) => ({
  onFocus: ({ target }: FocusEvent) => {
    if (target.matches(':focus-visible')) show();
  },
  onBlur: ({ currentTarget, relatedTarget }: FocusEvent) => {
    if (!currentTarget.contains(relatedTarget)) hide();
  },
});
