import type { FocusEvent } from 'react';

export const whileFocused = (show: () => void, hide: () => void) => ({
  onFocus: show,
  onBlur: ({ currentTarget, relatedTarget }: FocusEvent) => {
    if (!currentTarget.contains(relatedTarget)) hide();
  },
});
