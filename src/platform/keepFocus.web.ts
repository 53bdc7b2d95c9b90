import type { MouseEvent } from 'react';

export const keepFocus = { onMouseDown: (event: MouseEvent) => event.preventDefault() };
