/*
 * Writes each row of dots as text, sizes in order and a star before full opacity, and compares it
 * with the expected row.
 */
import { getDotStyle } from './dotStyle';

test.each([
  [4, 1, '8 *8 8 8'],
  [10, 0, '*8 8 8 5 3 3 3 3 3 3'],
  [10, 3, '5 8 8 *8 5 3 3 3 3 3'],
  [10, 6, '3 3 3 5 8 8 *8 5 3 3'],
])('%i pages on page %i', (pages, current, dots) => {
  const drawn = Array.from({ length: pages }, (_, idx) => {
    const { size, opacity } = getDotStyle(idx, current, pages);
    return `${opacity === 1 ? '*' : ''}${size}`;
  });
  expect(drawn.join(' ')).toBe(dots);
});
