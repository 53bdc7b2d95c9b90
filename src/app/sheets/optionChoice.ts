import type { OptionValue } from '@/ui/sheets/sheetRefs';

export type Choice = OptionValue | OptionValue[] | null | undefined;

/** Saved searches hold a single value without a list. An empty string means that nothing is chosen. */
function asList(choice: Choice): OptionValue[] {
  if (Array.isArray(choice)) return choice;
  return choice === undefined || choice === null || choice === '' ? [] : [choice];
}

/** Exclusive values can't be combined with others: if the choice has any, only they remain. */
export function handleDeselectingValues(choice: Choice, exclusive?: OptionValue[]): OptionValue[] {
  const values = asList(choice);
  const kept = values.filter((value) => exclusive?.includes(value));
  return kept.length ? kept : values;
}

/** What a multiple choice becomes when one of its options is tapped; at the limit, the oldest choice is dropped. */
export function toggleMultiSelectValue(
  choice: Choice,
  tapped: OptionValue,
  exclusive: OptionValue[] = [],
  limit?: boolean | number,
): OptionValue[] {
  const values = asList(choice);
  if (values.includes(tapped))
    return handleDeselectingValues(
      values.filter((value) => value !== tapped),
      exclusive,
    );

  const company = exclusive.includes(tapped) ? values : values.filter((value) => !exclusive.includes(value));
  const picked = [...company, tapped];
  return handleDeselectingValues(typeof limit === 'number' ? picked.slice(-limit) : picked, exclusive);
}

/** In a single choice, the number 5 and the string "5" are the same. */
export const isChosen = (choice: Choice, value: OptionValue) =>
  Array.isArray(choice) ? choice.includes(value) : String(choice ?? '') === String(value);

export const isNothingChosen = (choice: Choice) => !asList(choice).length;
