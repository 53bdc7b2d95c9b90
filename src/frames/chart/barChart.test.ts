/*
 * Pins the chart's arithmetic to exact numbers at a width of 360, which gives a height of 270 and
 * a plot 294 wide. `lay` makes the labels out of the counts themselves.
 */
import { layOutChart, shortenCount } from './barChart';

const lay = (y: number[], width = 360, highlight?: [number, number][]) =>
  layOutChart({ x: y.map(String), y, highlight }, width);

test('a week fills its plot, with a tick about every 40 points and its bands behind whole slots', () => {
  // 37 is the highest count: round(37 / 6.75) = 5 per tick, and 7 whole steps fit. The band over
  // slots 2 to 4 starts at 2 * 42 + 1 = 85.
  const chart = lay([3, 5, 0, 37, 12, 8, 20], 360, [[2, 4]]);
  expect(chart).toMatchObject({ height: 270, plotWidth: 294, slot: 42, barWidth: 38 });
  expect(chart.ticks.map(({ value }) => value)).toEqual([35, 30, 25, 20, 15, 10, 5, 0]);
  expect(chart.ticks.at(-1)?.top).toBe(270);
  expect(chart.bars[3]).toBe(270);
  expect(chart.bands).toEqual([{ left: 85, width: 124 }]);
});

test('a long series keeps every bar, and as many labels as have room', () => {
  // Each value equals its index, so filtering the values tests positions.
  const values = Array.from({ length: 90 }, (_, i) => i);
  const chart = lay(values);
  expect(chart.barWidth).toBe(1);
  expect(chart.bars).toHaveLength(90);
  expect(values.filter(chart.isLabelled).slice(0, 3)).toEqual([0, 15, 30]);
});

test('without anything to count there is still a scale', () => {
  const { ticks, bars } = lay([0, 0]);
  expect(ticks.map(({ value }) => value)).toEqual([1, 0]);
  expect(bars).toEqual([0, 0]);
});

test('large counts fit beside the chart', () => {
  const counts = [9999, 10_000, 24_984, 999_499, 999_500, 1_240_000, 9_960_000, 88_100_000];
  expect(counts.map(shortenCount)).toEqual(['9999', '10K', '25K', '999K', '1.0M', '1.2M', '10M', '88M']);
});
