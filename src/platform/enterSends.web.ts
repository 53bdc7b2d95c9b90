import type { KeyboardEvent } from 'react';

export const enterSends = (send: () => void) => ({
  onKeyPress: (event: KeyboardEvent) => {
    // While people compose a word, as in Chinese, Enter only confirms it.
    if (event.key !== 'Enter' || event.shiftKey || event.nativeEvent.isComposing) return;
    event.preventDefault();
    send();
  },
});
