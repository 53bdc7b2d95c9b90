/*
 * Checks `placeTooltip` with a fixed region and bubble, moving only the anchor.
 */
import { placeTooltip } from './placeTooltip';

const space = { width: 300, height: 500 };
const bubble = { width: 200, height: 40 };

// At x 270 the bubble would start at 180, but 300 − 200 − 8 = 92 is the limit. At y 30 it lacks
// the 45 it needs above, so it starts at 30 + 20 + 5 = 55.
test.each([
  ['in the middle above its anchor', { x: 140, y: 200 }, { isAbove: true, left: 50, top: 155 }],
  ['within the region at its edge', { x: 270, y: 200 }, { isAbove: true, left: 92, top: 155 }],
  ['below where there is no room above', { x: 140, y: 30 }, { isAbove: false, left: 50, top: 55 }],
])('the bubble stands %s', (_, corner, place) => {
  expect(placeTooltip({ ...corner, width: 20, height: 20 }, space, bubble)).toMatchObject(place);
});
