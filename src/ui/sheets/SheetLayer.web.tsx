import type { PropsWithChildren } from 'react';
import { coverRest } from '@/platform/coverRest.web';

export const SheetLayer = ({ children }: PropsWithChildren) => (
  <div ref={prepare} style={{ display: 'contents' }}>
    {children}
  </div>
);

function prepare(layer: HTMLDivElement | null) {
  clipParts(layer);
  return coverRest(layer);
}

/**
 * A browser scrolls whatever gets the focus into view, even a sheet that is only just rising. Nobody could scroll that
 * back, and the sheet would stand too high. What is clipped instead of hidden never scrolls.
 */
function clipParts(layer: HTMLDivElement | null) {
  for (const part of layer?.children ?? []) {
    if (part instanceof HTMLElement && part.style.overflow === 'hidden') part.style.overflow = 'clip';
  }
}
