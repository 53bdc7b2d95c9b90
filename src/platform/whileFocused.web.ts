import type { FocusEvent } from 'react';

/** Only for those who see the focus: what was swiped and tapped gets it back unseen, and stays closed. */
export const whileFocused = (show: () => void, hide: () => void) => ({
  onFocus: ({ target }: FocusEvent) => {
    if (target.matches(':focus-visible')) show();
  },
  onBlur: ({ currentTarget, relatedTarget }: FocusEvent) => {
    if (!currentTarget.contains(relatedTarget)) hide();
  },
});
