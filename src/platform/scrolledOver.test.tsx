/*
 * Checks which wheel and touch movements over a card are passed on as scrolling, and by how much.
 * Each case renders a fresh card, plays one movement on it and compares what `scroll` received.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { scrolledOver } from './scrolledOver';

const wheel = (by: object) => (card: HTMLElement) => fireEvent.wheel(card, by);
/**
 * `x` and `y` say how far the finger moves left and up: `finger(10, 40)` goes from 100, 100 to 90,
 * 60, which scrolls by 40.
 */
const finger = (x: number, y: number) => (card: HTMLElement) => {
  fireEvent.touchStart(card, { touches: [{ clientX: 100, clientY: 100 }] });
  fireEvent.touchMove(card, { touches: [{ clientX: 100 - x, clientY: 100 - y }] });
};

test.each([
  ['a wheel scrolls the list', wheel({ deltaY: 60 }), 60],
  ['a slow trackpad scrolls it', wheel({ deltaY: -3 }), -3],
  ['a hand resting on the mouse doesn’t', wheel({ deltaY: 2 }), undefined],
  ['a wheel that counts lines scrolls it', wheel({ deltaY: 1, deltaMode: 1 }), 1],
  ['a sideways move on a trackpad doesn’t', wheel({ deltaX: -40, deltaY: 20 }), undefined],
  ['a wheel that zooms the page doesn’t', wheel({ deltaY: 60, ctrlKey: true }), undefined],
  ['a finger scrolls it', finger(10, 40), 40],
  ['a tap doesn’t', finger(0, 10), undefined],
  ['a sideways swipe doesn’t', finger(80, 40), undefined],
])('%s', (_, move, by) => {
  const scroll = jest.fn();
  render(<div {...(scrolledOver(scroll) as object)} role="img" />);
  move(screen.getByRole('img'));
  // Without a call `lastCall` is undefined, so an expected undefined means that `scroll` was left
  // alone.
  expect(scroll.mock.lastCall?.[0]).toBe(by);
});
