import type { DependentRow, FilterForm, IdPair } from '@/api/endpoints/FilterForm';
import type { FilterValues } from '@/store/searchSlice';
import { extractIds, FILTER_KEYS, getCurrentCategoryId, getEntries, idOf, pairsOf } from './filterRules';
import { getDataMap } from '@/common/getDataMap';
import { toChoices } from './pruneChoices';

const { CATEGORY, BRAND_ID, MODEL_ID, COMPAT_BRAND_ID, COMPAT_MODEL_ID, COMPAT_GENERATION_ID } = FILTER_KEYS;

type Request = Record<string, unknown>;

/** The filters that decide which rows and options the form has. */
const shaping = [BRAND_ID, COMPAT_BRAND_ID, COMPAT_MODEL_ID, COMPAT_GENERATION_ID];

/** The request for the form that fits the edited filters. Other parameters stay as in `baseParams`. */
export function getFormRequest(baseParams: Request, values: FilterValues): Request {
  const edited: string[] = [...shaping, MODEL_ID];
  const own = Object.entries(baseParams).filter(([name]) => !edited.includes(name));
  const chosen = shaping.map((name) => [name, extractIds(toChoices(values[name]))]).filter(([, ids]) => ids);
  return { ...Object.fromEntries([...own, ...chosen]), [CATEGORY]: getCurrentCategoryId(values) };
}

/** The row's options by id, as a string: ids come as numbers and as strings. */
function getOptions(row: DependentRow): Map<string, IdPair> {
  const pairs = getEntries(row)?.flatMap((entry) => pairsOf(entry) ?? []) ?? Object.entries(getDataMap(row.data));
  return new Map(pairs.map((pair) => [String(pair[1]), pair]));
}

/** Links hold ids as a comma-separated string. */
const readChoices = (stored: unknown) => (typeof stored === 'string' ? stored.split(',') : toChoices(stored));

const label = (stored: unknown, options: Map<string, IdPair>) =>
  readChoices(stored).map((choice): IdPair => {
    const id = idOf(choice);
    return options.get(String(id)) ?? [Array.isArray(choice) ? choice[0] : '', Number(id)];
  });

/** Labels the chosen brands, models and generations as the form does: some searches store only ids, or old labels. */
export function labelChoices(values: FilterValues, { brand = [], compat }: FilterForm): FilterValues {
  const labelled = [...brand, ...(compat?.data ?? [])].flatMap((row) => {
    const options = getOptions(row);
    return values[row.name] === undefined || !options.size ? [] : [[row.name, label(values[row.name], options)]];
  });
  return labelled.length ? { ...values, ...Object.fromEntries(labelled) } : values;
}
