import type { FocusEvent } from 'react';

/** Only for a visible focus ring: after a swipe and a tap the focus returns without one; the row stays closed. */
export const whileFocused = (show: () => void, hide: () => void) => ({
  onFocus: ({ target }: FocusEvent) => {
    if (target.matches(':focus-visible')) show();
  },
  onBlur: ({ currentTarget, relatedTarget }: FocusEvent) => {
    if (!currentTarget.contains(relatedTarget)) hide();
  },
});
