import type { TouchEvent, WheelEvent } from 'react';

/** A finger that moves by less presses. */
const DRAG_START = 16;
/** A hand that rests on a mouse or a trackpad moves the wheel by as much. */
const WHEEL_REST = 2;

let start = { clientX: 0, clientY: 0 };

/** Whatever goes to the side isn't meant for the list. */
const isMeant = (x: number, y: number, rest: number) => Math.abs(y) > Math.max(rest, Math.abs(x));

export const scrolledOver = (scroll: (by: number) => void): object => ({
  onWheel: ({ deltaX, deltaY, deltaMode, ctrlKey }: WheelEvent) => {
    // Some browsers count lines or pages instead of points.
    const rest = deltaMode ? 0 : WHEEL_REST;
    // With the key, the wheel enlarges the page.
    if (!ctrlKey && isMeant(deltaX, deltaY, rest)) scroll(deltaY);
  },
  onTouchStart: ({ touches }: TouchEvent) => {
    const { clientX, clientY } = touches[0];
    start = { clientX, clientY };
  },
  onTouchMove: ({ touches }: TouchEvent) => {
    const by = start.clientY - touches[0].clientY;
    if (isMeant(start.clientX - touches[0].clientX, by, DRAG_START)) scroll(by);
  },
});
