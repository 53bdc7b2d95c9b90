import type { Shape } from '@/api/fitToShape';

/** One bar for each point; the server sends an empty list while there is no data. */
export type BarChartData = {
  x: string[];
  y: number[];
  /** The first and the last point of each highlighted band, counted from 0. */
  highlight?: [first: number, last: number][];
};

/** Statistics over time. A `message` comes in their place where there are none yet. */
export type BarChartReply = Partial<BarChartData> & { message?: string };

export const barChartShape: Shape<BarChartReply> = { x: 'places', y: 'places', highlight: ['places'] };
