import type { PropsWithChildren, UIEvent } from 'react';

/**
 * A browser scrolls whatever gets the focus into view, even a sheet that is only just rising. Nobody could scroll that
 * back, and the sheet would stand too high.
 */
export const SheetLayer = ({ children }: PropsWithChildren) => (
  <div style={{ display: 'contents' }} onScrollCapture={scrollBack}>
    {children}
  </div>
);

function scrollBack({ target, currentTarget }: UIEvent) {
  if (target instanceof Element && target.parentElement === currentTarget) target.scrollTop = 0;
}
