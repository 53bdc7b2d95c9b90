import type { KeyboardEvent } from 'react';

export const enterSends = (send: () => void) => ({
  onKeyPress: (event: KeyboardEvent) => {
    // Whoever composes a word of several letters chooses it by the same key.
    if (event.key !== 'Enter' || event.shiftKey || event.nativeEvent.isComposing) return;
    event.preventDefault();
    send();
  },
});
