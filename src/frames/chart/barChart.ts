/*
 * Turns a series of counts into positions and sizes for a bar chart, without drawing anything. The
 * width decides the height, and the bars share the plot in equal slots, the largest count reaching
 * the full height.
 */
import type { BarChartData } from '@/api/endpoints/BarChartData';

export const LABEL_COLUMN = 36;
const ROOM_AT_SIDES = 66;
const PER_TICK = 40;
const PER_LABEL = 48;
const BETWEEN_BARS = 4;

/** A count as the scale has room for it: "9999", "25K", "1.2M". */
export function shortenCount(count: number) {
  if (count < 10_000) return String(count);
  // From 999_500 on, thousands would round to "1000K", so millions take over there.
  const [size, unit] = count < 999_500 ? [1000, 'K'] : [1_000_000, 'M'];
  const amount = count / size;
  // From 9.95 on, one decimal would give "10.0", hence the whole number.
  return `${amount < 9.95 ? amount.toFixed(1) : Math.round(amount)}${unit}`;
}

/** The positions and sizes in a chart of the given width, from which its height follows. */
export function layOutChart({ y, highlight = [] }: BarChartData, width: number) {
  const height = Math.round(width * 0.75);
  const plotWidth = width - ROOM_AT_SIDES;
  const slot = plotWidth / y.length;
  // At least 1, so that a series of zeros doesn't divide by zero.
  const scale = Math.max(1, ...y);
  const tickStep = Math.max(1, Math.round(scale / (height / PER_TICK)));
  const labelStep = Math.max(1, Math.round(y.length / (plotWidth / PER_LABEL)));
  const highest = Math.floor(scale / tickStep);

  // Bars are heights, while ticks are distances from the top.
  return {
    height,
    plotWidth,
    slot,
    barWidth: Math.max(1, slot - BETWEEN_BARS),
    bars: y.map((value) => (value * height) / scale),
    ticks: Array.from({ length: highest + 1 }, (_, i) => {
      const value = (highest - i) * tickStep;
      return { value, top: height - (value * height) / scale };
    }),
    bands: highlight.map(([first, last]) => ({ left: first * slot + 1, width: (last - first + 1) * slot - 2 })),
    isLabelled: (point: number) => point % labelStep === 0,
  };
}
