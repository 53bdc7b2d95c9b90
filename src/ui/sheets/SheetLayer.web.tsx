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
 * Browsers scroll a focused element into view, even inside a sheet that is still rising. People couldn't scroll that
 * back, and the sheet would stay too high. Parts with `overflow: clip` instead of `hidden` never scroll.
 */
function clipParts(layer: HTMLDivElement | null) {
  for (const part of layer?.children ?? []) {
    if (part instanceof HTMLElement && part.style.overflow === 'hidden') part.style.overflow = 'clip';
  }
}
