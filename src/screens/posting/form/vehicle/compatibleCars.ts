/*
 * Builds the changes that add a car to a part or remove one, as functions that form.change applies
 * to the state it holds. Each keeps two parallel lists in step: the ids in values[name] and the
 * names in the attribute's valueStringList.
 */
import type { Id } from '@/api/replies';
import type { Triple } from '../../ItemAddRouteParams';
import { changeAttributes } from '../attributes';
import type { AdFormState } from '../createAdForm';

/** The value as the server expects it: ids joined by ":", cars by ",". Only the form's definition has the names. */
const entriesOf = (value: unknown) => (value ? String(value).split(',') : []);

type Change = (state: AdFormState) => Partial<AdFormState>;

/**
 * Ids 5, 12 and 3 become "5:12:3"; added to "1:2:3", the value is "1:2:3,5:12:3".
 */
export const addCar =
  (name: string, ids: Triple<Id>, names: Triple<string>): Change =>
  ({ info, values }) => {
    // Checked before anything changes, so that a car chosen twice is added to neither list.
    const entries = entriesOf(values[name]);
    const car = ids.join(':');
    if (entries.includes(car)) return {};
    return {
      info:
        info &&
        changeAttributes(info, ({ name: other, valueStringList }) =>
          other === name ? { valueStringList: [...(valueStringList ?? []), names] } : undefined,
        ),
      values: { ...values, [name]: [...entries, car].join(',') },
      hasEntries: true,
    };
  };

/**
 * Removes by index, not by ids: place 0 of "1:2:3,5:12:3" leaves "5:12:3". A place beyond the end
 * removes nothing.
 */
export const removeCar =
  (name: string, place: number): Change =>
  ({ info, values }) => ({
    info:
      info &&
      changeAttributes(info, ({ name: other, valueStringList }) =>
        other === name ? { valueStringList: valueStringList?.filter((_, index) => index !== place) } : undefined,
      ),
    values: {
      ...values,
      [name]: entriesOf(values[name])
        .filter((_, index) => index !== place)
        .join(','),
    },
    hasEntries: true,
  });
