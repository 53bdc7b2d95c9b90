import { readAmount } from '../../src/common/readAmount';
import { categoryById } from '../catalogue/categories';
import { cities, type Place } from '../catalogue/places';
import { currencies } from '../common/currencies';
import type { Ad, AdValues, SentForm, ValueText } from '../common/state';
import { type AdField, fieldsOf, findOption, isOnItsWay, listOf } from './adFields';

const amountIn = (values: AdValues, ...names: string[]) =>
  names.map((name) => readAmount(values[name], values.currency)).find((amount) => amount !== undefined) ?? 0;

function describeValue(field: AdField, values: AdValues): ValueText | undefined {
  if (field.valueText) return field.valueText(values);
  if (field.options) return findOption(field.options, values[field.name])?.title;
  const amount = readAmount(values[field.name])?.toLocaleString('en-US');
  return amount && (field.write?.(amount, values) ?? amount);
}

/** In degrees. A point further from the city is left over from a street in another city. */
const FAR = 0.1;

/** The point of the address on the map; undefined if it is unknown, hidden or far from the city. */
function readPoint(values: AdValues, town?: Place) {
  const [isHidden, , , , point = ''] = listOf(values, 'address');
  const [latitude, longitude] = point.split(',').map(Number);
  const isThere = !!town && Math.hypot(latitude - town.latitude, longitude - town.longitude) < FAR;
  return isThere && isHidden !== '1' ? { latitude, longitude } : undefined;
}

/** Works out the price, place, photos, attributes and filters of an ad from the values of its form. */
export function describeAd(form: SentForm) {
  const { values, photos } = form;
  const category = categoryById.get(Number(values.category_id));
  const fields = category ? fieldsOf(category) : [];
  const city = isOnItsWay(values) ? undefined : cities.find(({ id }) => id === Number(values.location));
  const currency = Number(values.currency) || 0;
  const details = fields.flatMap((field) => {
    const each = field.valueTexts?.(values) ?? [];
    const value = field.valueTexts ? undefined : describeValue(field, values);
    return value || each.length ? [{ field, value, each }] : [];
  });
  return {
    form,
    categoryId: Number(values.category_id),
    cityId: city?.id,
    latitude: city?.latitude,
    longitude: city?.longitude,
    ...readPoint(values, city),
    price: amountIn(values, 'price', 'salary_from') * currencies[currency].rate,
    currency,
    photos: photos.map(({ drawing }) => drawing),
    attributes: details.map(({ field, value, each }) => ({ name: field.label, value, each })),
    brief: details.flatMap(({ field, value }) => (field.brief && value ? [field.brief(value)] : [])),
    filters: Object.fromEntries(
      fields.flatMap(({ filters = {} }) => Object.entries(filters).map(([name, codesIn]) => [name, codesIn(values)])),
    ),
  } satisfies Partial<Ad>;
}
