/*
 * Builds the chips above the results of a search. Filter chips take their present values from the
 * query of the call and show them in place of their title, while other chips lead to a category or
 * another search. The category decides which filters appear and which categories count as nearby.
 */
import type { MenuStripChip } from '@/api/endpoints/MenuStripChip';
import { readAmount } from '../../src/common/readAmount';
import { type AdField, cars, colour, condition, isConditioned, roomsField, swatches } from '../ads/adFields';
import { carBrands } from '../catalogue/brands';
import { categories, type Category, categoryById, homes } from '../catalogue/categories';
import { type Call, colon, number, text } from '../common/call';
import { currencyOptions } from '../common/currencies';
import { describePrice } from './describeChoices';

/** A chip that opens a list of options, and shows the chosen ones. */
function picker(call: Call, name: string, { label: title, options = [] }: AdField, more?: object): MenuStripChip {
  const data = options.map((option) => ({ key: call.say(option.title), value: option.id }));
  const label = call.say(title);
  // Ids are compared as strings. The shown labels follow the order of the options, not of the
  // query, so "4,1" and "1,4" look the same.
  const chosen = text(call, name).split(',');
  const shown = data
    .filter(({ value }) => chosen.includes(String(value)))
    .map(({ key }) => key)
    .join(', ');
  // If nothing is chosen, or only ids that aren't among the options, the chip shows its title and
  // isn't selected. `more` comes last, so the condition chip can switch off `multi_select`.
  return {
    type: 'picker',
    name,
    title: label,
    // With the filter's name, as "2, 3" alone could mean anything.
    valueText: /^\d/.test(shown) ? label + call.say(colon) + shown : shown || label,
    selected: !!shown,
    data,
    multi_select: true,
    showReset: true,
    ...more,
  };
}

function priceChip(call: Call): MenuStripChip {
  // Without a usable currency the first one, 0, applies to reading, describing and the units
  // alike.
  const currency = number(call, 'crc') || 0;
  // People may have typed them as "5,000 $".
  const [from, to] = ['price1', 'price2'].map((name) => String(readAmount(text(call, name), currency) ?? ''));
  const title = call.say(['Price', 'Цена', 'Գին']);
  // The values are plain numbers as text, "5000", while `valueText` has them grouped and with the
  // currency's sign.
  return {
    type: 'rangeinput',
    title,
    valueText: describePrice(from, to, currency) || title,
    selected: !!(from || to),
    name1: 'price1',
    name2: 'price2',
    value1: from,
    value2: to,
    units: { name: 'crc', value: currency, data: currencyOptions },
    showReset: true,
  };
}

/** The chips above the results: filters for this search, then links to other categories and searches. */
export function searchChips(call: Call, category?: Category): MenuStripChip[] {
  const { say } = call;
  const isCars = !!category && cars.includes(category.id);
  // For a leaf this is the category above it, so its siblings are nearby; for any other category
  // it is the category itself, so its children are.
  const parent = category && categoryById.get(category.isLeaf ? category.parent : category.id);
  // Without a parent, the categories of the top level (`parent` 0) are listed.
  const nearby = categories.filter((row) => row.parent === (parent?.id ?? 0));

  // The brand chips start a text search by title; they don't set the brand filter.
  return [
    priceChip(call),
    ...(category && homes.includes(category.id) ? [picker(call, 'rooms', roomsField)] : []),
    ...(isCars ? [picker(call, 'color', colour, { icons: swatches })] : []),
    ...(isCars || (category && isConditioned(category))
      ? [picker(call, 'sid', condition, { multi_select: false })]
      : []),
    { type: 'listitem', name: 'photo', id: 1, title: say(['With photos', 'С фото', 'Լուսանկարներով']) },
    ...nearby.map(({ id, title }) => ({
      type: 'catfilter' as const,
      id,
      title: say(title),
      selected: id === category?.id,
    })),
    ...(isCars ? carBrands.slice(0, 2).map(({ title }) => ({ type: 'q' as const, id: title, title })) : []),
    ...(parent ? [{ type: 'catnav' as const, id: parent.id, title: say(parent.title) }] : []),
    { type: 'story', id: 1, title: say(['Selling tips', 'Советы продавцам', 'Խորհուրդներ վաճառողներին']) },
  ];
}
