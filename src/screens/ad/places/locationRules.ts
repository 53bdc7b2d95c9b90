import type { LocationEntry, LocationList } from '@/api/endpoints/LocationList';
import { forSearch } from '@/common/forSearch';
import type { OptionValue } from '@/ui/sheets/sheetRefs';

/** One id, several, or nothing (0 and '' too). */
export type ChosenPlaces = OptionValue | OptionValue[] | null | undefined;

/** The id of Yerevan, which is always unfolded in a list without other regions. */
const YEREVAN = 116;

const isSame = (one: OptionValue, other: OptionValue) => String(one) === String(other);

const toIds = (chosen: ChosenPlaces): OptionValue[] => (Array.isArray(chosen) ? chosen : chosen ? [chosen] : []);

export const isChosen = (chosen: ChosenPlaces, id: OptionValue) => toIds(chosen).some((one) => isSame(one, id));

const holds =
  (wanted: string) =>
  ([name]: LocationEntry) =>
    forSearch(name).includes(wanted);

/** The regions of a list; undefined until it is loaded. A list of one region may lack the entry of that region. */
export function getRegions(list: LocationList | undefined): LocationEntry[] | undefined {
  const [onlyKey, ...moreKeys] = Object.keys(list ?? {});
  if (list?.[0]) return list[0];
  return onlyKey && !moreKeys.length ? [['', Number(onlyKey)]] : undefined;
}

/** The region that is chosen, or that a chosen city lies in. */
export function findChosenRegion(list: LocationList = {}, chosen: ChosenPlaces): number | undefined {
  const { 0: regions = [], ...cities } = list;
  for (const id of toIds(chosen)) {
    const region = regions.find(([, regionId]) => isSame(regionId, id));
    if (region) return region[1];
    const key = Object.keys(cities).find((regionId) => cities[regionId].some(([, cityId]) => isSame(cityId, id)));
    if (key) return Number(key);
  }
  return undefined;
}

const isAlwaysOpen = (list: LocationList, id: number) => id === YEREVAN && Object.keys(list).length === 2;

type RegionBlock = { region: LocationEntry; isExpanded: boolean; cities: LocationEntry[] };

type Browsing = { search: string; expanded?: number; closedByHand: readonly number[] };

/**
 * The rows of the sheet: regions with their cities. A search unfolds the regions with matches; if a region's own name
 * matches, all its cities show.
 */
export function getRegionBlocks(list: LocationList, { search, expanded, closedByHand }: Browsing): RegionBlock[] {
  const wanted = forSearch(search);
  const fits = holds(wanted);
  const regions = getRegions(list) ?? [];
  return regions.flatMap((region) => {
    const [, id] = region;
    const all = list[id] as LocationEntry[] | undefined;
    const isWhole = !wanted || (regions.length > 1 && fits(region));
    const cities = isWhole ? (all ?? []) : (all ?? []).filter(fits);
    const isUnfolded = wanted ? !closedByHand.includes(id) : id === expanded;
    const isExpanded = isUnfolded || isAlwaysOpen(list, id);
    // When unfolded, a region with an empty list of cities is hidden; one without any list stays.
    const isShown = (isWhole || cities.length > 0) && !(isExpanded && all?.length === 0);
    return isShown ? [{ region, isExpanded, cities }] : [];
  });
}

/** The same for the page, where a search looks only at cities, and unfolds all regions. */
export function getPageBlocks(list: LocationList, search: string, expanded?: number): RegionBlock[] {
  const wanted = forSearch(search);
  const fits = holds(wanted);
  return list[0].flatMap((region) => {
    const [, id] = region;
    const all = list[id] as LocationEntry[] | undefined;
    const cities = (all ?? []).filter(fits);
    const isExpanded = !!wanted || id === expanded || isAlwaysOpen(list, id);
    const isShown = !isExpanded || cities.length > 0 || (!wanted && !all);
    return isShown ? [{ region, isExpanded, cities }] : [];
  });
}

/** The id of the chosen region, if a whole one is chosen instead of cities. */
export const getWholeRegion = (list: LocationList, chosen: ChosenPlaces) => {
  const [id, ...others] = toIds(chosen);
  return others.length ? undefined : list[0]?.find(([, regionId]) => isSame(regionId, id))?.[1];
};

export const areAllChosen = (cities: LocationEntry[], chosen: ChosenPlaces) =>
  cities.length > 0 && cities.every(([, id]) => isChosen(chosen, id));

/** Drops the cities if all of them are chosen, otherwise adds those that aren't. */
export function toggleCities(chosen: ChosenPlaces, cities: LocationEntry[]): OptionValue[] {
  const ids = toIds(chosen);
  if (areAllChosen(cities, ids)) return ids.filter((one) => !cities.some(([, id]) => isSame(one, id)));
  return [...ids, ...cities.map(([, id]) => id).filter((id) => !isChosen(ids, id))];
}

/**
 * Adds or removes a city. It replaces a choice that isn't a list, such as a whole region; above `limit`, the oldest
 * cities are removed.
 */
export function togglePlace(chosen: ChosenPlaces, id: OptionValue, limit = Infinity): OptionValue[] {
  const ids = Array.isArray(chosen) ? chosen : [];
  return isChosen(ids, id) ? ids.filter((one) => !isSame(one, id)) : [...ids, id].slice(-limit);
}

/** The entries of the chosen places in the list's order, or null for none. */
export function getChosenEntries(list: LocationList, chosen: ChosenPlaces): LocationEntry[] | null {
  // Keys that are whole numbers come in ascending order.
  const entries = Object.values(list).flatMap((places) => places.filter(([, id]) => isChosen(chosen, id)));
  return entries.length ? entries : null;
}

/** The same without regions. */
export const getChosenCities = (list: LocationList, chosen: ChosenPlaces) =>
  getChosenEntries(
    list,
    toIds(chosen).filter(
      (id) =>
        !isChosen(
          (list[0] ?? []).map(([, regionId]) => regionId),
          id,
        ),
    ),
  );
