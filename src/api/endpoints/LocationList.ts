import type { Shape } from '@/api/fitToShape';

export type LocationEntry = [name: string, id: number];

/** Regions under "0", the cities of a region under its id. */
export type LocationList = Record<string, LocationEntry[]>;

export const locationListShape: Shape<LocationList> = { '*': ['places'] };
