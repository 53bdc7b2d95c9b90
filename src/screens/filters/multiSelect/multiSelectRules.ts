import type { IdPair } from '@/api/endpoints/FilterForm';
import type { Id } from '@/api/replies';
import { forSearch } from '@/common/forSearch';
import { getDataMap } from '@/common/getDataMap';

/** `data` and `popularData` are options in the format of a form's row. */
export type MultiSelectOpenArgs = {
  title?: string;
  data?: unknown;
  /** Listed first, under a title of its own. */
  popularData?: unknown;
  /** One or several, each as a [label, id] pair or an id. */
  selectedValue?: unknown;
  /** How many may be chosen, in each group if there are groups; without it a tap chooses and closes. */
  multiSelect?: number;
  selectValue: (choice: IdPair[]) => void;
  /** The groups and, by their ids, what each of them offers. */
  brandList?: IdPair[];
  modelsByBrand?: Record<string, IdPair[]>;
};

export type MultiSelectRow = { id: Id; name: string; group?: Id };
export type MultiSelectSection = { key: string; title?: string; group?: Id; rows: MultiSelectRow[] };

type Groups = { brandList: IdPair[]; modelsByBrand: Record<string, IdPair[]> };

const getGroups = ({ brandList, modelsByBrand }: MultiSelectOpenArgs): Groups | undefined =>
  brandList && modelsByBrand && { brandList, modelsByBrand };

export const isGrouped = (args: MultiSelectOpenArgs) => !!getGroups(args);

export const hasOptions = ({ data, popularData }: MultiSelectOpenArgs) =>
  [data, popularData].some((options) => Object.keys(getDataMap(options)).length > 0);

export function getSelectedIds(selected: unknown): Id[] {
  if (selected === undefined || selected === null || selected === '') return [];
  if (!Array.isArray(selected)) return [selected as Id];
  const isOnePair = selected.length === 2 && typeof selected[0] === 'string' && !Array.isArray(selected[1]);
  if (isOnePair) return [selected[1]];
  return selected.map((entry) => (Array.isArray(entry) ? entry[1] : entry));
}

const toRows = (pairs: IdPair[], group?: Id): MultiSelectRow[] => pairs.map(([name, id]) => ({ id, name, group }));

type View = { query: string; currentGroup?: Id; texts: { all: string; popular: string } };

/** The sections of the list. During a search there are neither titles nor popular options. */
export function getSections(args: MultiSelectOpenArgs, { query, currentGroup, texts }: View): MultiSelectSection[] {
  const wanted = forSearch(query);
  const search = (pairs: IdPair[]) =>
    wanted ? pairs.filter(([name]) => forSearch(String(name)).includes(wanted)) : pairs;
  const title = (text: string) => (wanted ? undefined : text);

  const groups = getGroups(args);
  if (groups) {
    const isCurrent = ([, id]: IdPair) => id === currentGroup;
    const current = groups.brandList.filter(isCurrent);
    const listed = current.length && !wanted ? current : [...current, ...groups.brandList.filter((g) => !isCurrent(g))];
    return listed
      .map(([name, id]) => ({
        key: `brand-${id}`,
        title: current.length ? undefined : title(name),
        group: id,
        rows: toRows(search(groups.modelsByBrand[id] ?? []), id),
      }))
      .filter(({ rows }) => rows.length);
  }

  const popular = wanted ? [] : Object.entries(getDataMap(args.popularData));
  const popularTitle = (args.popularData as { title?: unknown } | undefined)?.title;
  return [
    {
      key: 'popular',
      title: typeof popularTitle === 'string' && popularTitle ? popularTitle : texts.popular,
      rows: toRows(popular),
    },
    { key: 'all', title: title(texts.all), rows: toRows(search(Object.entries(getDataMap(args.data)))) },
  ].filter(({ rows }) => rows.length);
}

/** The number of chosen options by group; without groups, one number under the key `undefined`. */
export function countChosen(args: MultiSelectOpenArgs, selected: Id[]): Map<Id | undefined, number> {
  const groups = getGroups(args);
  if (!groups) return new Map([[undefined, selected.length]]);
  const chosen = new Set(selected);
  const countIn = (group: Id) => (groups.modelsByBrand[group] ?? []).filter(([, id]) => chosen.has(id)).length;
  return new Map(groups.brandList.map(([, group]) => [group, countIn(group)]));
}

/** The options' labels by id; if an id has several, the first one. */
function getNames(args: MultiSelectOpenArgs): Map<Id, string> {
  const groups = getGroups(args);
  const pairs = groups
    ? Object.values(groups.modelsByBrand).flat()
    : [...Object.entries(getDataMap(args.popularData)), ...Object.entries(getDataMap(args.data))];
  const names = new Map<Id, string>();
  for (const [name, id] of pairs) if (!names.has(id)) names.set(id, name);
  return names;
}

/** The choice as [label, id] pairs, in the order of choosing. Unknown ids are left out. */
export function toPairs(args: MultiSelectOpenArgs, selected: Id[]): IdPair[] {
  const names = getNames(args);
  return selected.flatMap((id) => {
    const name = names.get(id);
    return name === undefined ? [] : [[name, id] satisfies IdPair];
  });
}

/** The chips above the list: the current group's choices, last option first, or all choices, newest first. */
export function getChips(args: MultiSelectOpenArgs, selected: Id[], currentGroup?: Id): IdPair[] {
  const groups = getGroups(args);
  const pairs =
    groups && currentGroup !== undefined
      ? (groups.modelsByBrand[currentGroup] ?? []).filter(([, id]) => selected.includes(id))
      : toPairs(args, selected);
  return pairs.reverse();
}
