/*
 * Runs lists of scroll offsets through moveStrip for a strip 50 high, passing each track on to the
 * next step.
 */
import { moveStrip, shownStrip } from './moveStrip';

const follow = (offsets: number[]) => {
  let track = shownStrip;
  return offsets.map((y) => (track = moveStrip(track, y, 50)).offset);
};

// In the first case, scrolling down begins at 60, so at 135 the hidden part is 135 - 60 - 50 = 25.
test.each([
  [
    'leaves after twice its height and comes back at once',
    [0, 60, 110, 135, 160, 150, 125, 100],
    [0, 0, 0, 25, 50, 50, 25, 0],
  ],
  ['never jumps when the scrolling turns half-way', [60, 135, 130, 140], [0, 25, 25, 25]],
  ['stays in sight when it is there and the list scrolls up', [60, 100, 90], [0, 0, 0]],
  ['is back at the top', [60, 200, 30, 0], [0, 50, 30, 0]],
])('%s', (_, offsets, places) => expect(follow(offsets)).toEqual(places));
