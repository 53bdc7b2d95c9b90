/*
 * Checks that options keep the order of their rows, that only whole-number labels get marked, and
 * that flipping sorts by such values.
 */
import { arrayFlip, normalizeRowData, sanitizeKey } from './options';

test('options keep the order of their rows, also under labels that are numbers', () => {
  // Unmarked, the key 2 would come before 10, and the values would read 2, 1, 3.
  const options = normalizeRowData([
    { key: 10, value: 1 },
    { key: 2, value: 2 },
    { key: 'Other', value: 3 },
  ]);
  expect(Object.values(options)).toEqual([1, 2, 3]);
  expect(normalizeRowData({ Red: 4 })).toEqual({ Red: 4 });
});

test.each(['015', '-5', '1.5', 'red'])('the label %s stays as it is', (label) => {
  expect(sanitizeKey(label)).toBe(label);
});

test('flipped options come in the order of their values', () => {
  expect(Object.values(arrayFlip({ a: 3, b: 1 }))).toEqual(['b', 'a']);
});
