/*
 * Checks how shortMoney rounds and picks its unit, including amounts that rounding lifts from
 * hundreds to K or from K to M.
 */
import { shortMoney } from './written';

test.each([
  [120, 0, '120 ֏'],
  [999.6, 0, '1K ֏'],
  [1450 * 388, 1, '1.45K $'],
  [349_600, 0, '350K ֏'],
  [999_700, 0, '1M ֏'],
  [14_520_000, 0, '14.52M ֏'],
  [80_000 * 388, 1, '80K $'],
])('%d dram in currency %d fit a small place as %s', (dram, currency, text) =>
  expect(shortMoney(dram, currency)).toBe(text.replace(' ', '\u00a0')),
);
