/*
 * Checks the arithmetic of dragging and page turning on plain numbers, without gestures or a
 * screen.
 */
import { getNextPage, getReach } from './zoom';

const frame = { width: 400, height: 800 };

test('a zoomed photo can be dragged only as far as it is larger than the frame', () => {
  // The photo fits the frame at 400 by 300, so zoom 2 makes it 800 by 600: 400 too wide, 200 to
  // each side, and still not too high.
  expect(getReach({ width: 800, height: 600 }, frame, 2)).toEqual({ x: 200, y: 0 });
  expect(getReach({ width: 400, height: 800 }, frame, 2)).toEqual({ x: 200, y: 400 });
  expect(getReach({ width: 800, height: 600 }, frame, 1)).toEqual({ x: 0, y: 0 });
});

test.each([
  ['a short drag comes back', 1, -100, 0, 1],
  ['a long one turns the page', 1, -250, 0, 2],
  ['a flick is enough', 1, -40, -900, 2],
  ['a flick back stays on the page', 1, -250, 900, 1],
  ['there is nothing before the first', 0, 300, 900, 0],
  ['there is nothing after the last', 2, -300, -900, 2],
])('%s', (_, page, dragged, velocity, next) => {
  expect(getNextPage(page, 3, dragged, velocity, 400)).toBe(next);
});
