import type { Shape } from '@/api/fitToShape';

export type BusinessDay = {
  day?: string;
  from?: string;
  /** Empty on a day that has no closing time. */
  to?: string;
  today?: number | string;
};

/** A business's week, in the order to show. */
export type BusinessHoursData = { is_open?: number; list?: BusinessDay[]; message?: string };

export const businessHoursShape: Shape<BusinessHoursData> = { list: [{}] };
