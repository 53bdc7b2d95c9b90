/*
 * Preventing the default of a mouse press stops the browser from moving the focus; the click still
 * comes.
 */
import type { MouseEvent } from 'react';

export const keepFocus = { onMouseDown: (event: MouseEvent) => event.preventDefault(), tabIndex: -1 } as const;
