import type { Shape } from '@/api/fitToShape';
import type { Id } from '@/api/replies';

/** Sections by their titles, with rows by their labels: "info" has texts to show, the others name what to open. */
export type BusinessMenuData = Record<string, Record<string, string>>;

export const businessMenuShape: Shape<BusinessMenuData> = { '*': {} };

/** `type` names the chart of a number, where there is one. */
export type BusinessStatsEntry = { val?: string; type?: Id };

export type BusinessStatsData = Record<string, Record<string, BusinessStatsEntry>>;

export const businessStatsShape: Shape<BusinessStatsData> = { '*': { '*': { val: 'text' } } };
