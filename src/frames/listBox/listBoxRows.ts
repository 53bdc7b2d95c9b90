import { forSearch } from '@/common/forSearch';
import { arrayFlip } from '@/common/options';

/** Most options hold a number or a string; a category may come with the number of its ads. */
export type ListBoxValue = number | string | { id: number | string; ads_count?: number | string };

/** Label to value. */
export type ListBoxOptions = Record<string, ListBoxValue>;

/** Any truthy value sorts; the string "2" sorts descending. */
export type ListBoxSorts = {
  valueSort?: string | boolean | number;
  keySort?: string | boolean | number;
  /** For car models: "3 Series" and the like first, then "C-Class", then other names, then plain numbers. */
  modelSort?: boolean;
};

const labelsByValue = (options: ListBoxOptions) => arrayFlip(options as Record<string, number | string>);

const isNumber = (label: string) => !Number.isNaN(Number(label));

const modelRank = (label: string) => {
  if (label.includes('Series')) return 0;
  if (label.includes('-Class')) return 1;
  return isNumber(label) ? 3 : 2;
};

/** The labels of the options in the order to show them. */
export function getListBoxRows(options: ListBoxOptions, { valueSort, keySort, modelSort }: ListBoxSorts): string[] {
  const labels = Object.keys(options);
  if (valueSort) {
    const direction = valueSort === '2' ? -1 : 1;
    const labelOf = labelsByValue(options);
    return Object.values(options)
      .sort((a, b) => direction * (Number(a) - Number(b)))
      .map((value) => labelOf[String(value)]);
  }
  // One collator for the whole sort: phones make a new one for each `localeCompare`.
  const { compare } = new Intl.Collator();
  if (keySort) return labels.sort((a, b) => (keySort === '2' ? compare(b, a) : compare(a, b)));
  if (modelSort) return labels.sort((a, b) => modelRank(a) - modelRank(b) || compare(a, b));
  return labels;
}

/** What a tap passes to `selectValue`: the option's value, or null for the chosen one. 5 and "5" are the same. */
export function getTappedValue(options: ListBoxOptions, label: string, selectedOption?: ListBoxValue | null) {
  const isChosen = selectedOption != null && labelsByValue(options)[String(selectedOption)] === label;
  return isChosen ? null : options[label];
}

/** The entries whose label contains the text, in any spelling. In a list of rows, each row starts with its label. */
export function filterByLabel<List extends ListBoxOptions | [label: string, ...rest: unknown[]][]>(
  list: List,
  text: string,
): List {
  const part = forSearch(text);
  const matches = ([label]: [string, ...unknown[]]) => forSearch(label).includes(part);
  const found = Array.isArray(list) ? list.filter(matches) : Object.fromEntries(Object.entries(list).filter(matches));
  return found as List;
}
