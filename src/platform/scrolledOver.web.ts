import type { TouchEvent, WheelEvent } from 'react';

/** A finger that moves by less presses. */
const DRAG_START = 16;

let startY = 0;

export const scrolledOver = (scroll: (by: number) => void): object => ({
  onWheel: ({ deltaY, ctrlKey }: WheelEvent) => {
    // With it, the wheel enlarges the page.
    if (deltaY && !ctrlKey) scroll(deltaY);
  },
  onTouchStart: ({ touches }: TouchEvent) => (startY = touches[0].clientY),
  onTouchMove: ({ touches }: TouchEvent) => {
    const by = startY - touches[0].clientY;
    if (Math.abs(by) > DRAG_START) scroll(by);
  },
});
