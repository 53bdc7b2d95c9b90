import type { TouchEvent, WheelEvent } from 'react';

/** In pixels: a tap moves by less. */
const DRAG_START = 16;
/** In pixels: a hand resting on the mouse or trackpad turns the wheel by up to this much. */
const WHEEL_REST = 2;

let start = { clientX: 0, clientY: 0 };

/** Sideways movements aren't meant for the list. */
const isMeant = (x: number, y: number, rest: number) => Math.abs(y) > Math.max(rest, Math.abs(x));

export const scrolledOver = (scroll: (by: number) => void): object => ({
  onWheel: ({ deltaX, deltaY, deltaMode, ctrlKey }: WheelEvent) => {
    // Some browsers count lines or pages instead of pixels.
    const rest = deltaMode ? 0 : WHEEL_REST;
    // With Ctrl, the wheel zooms the page.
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
