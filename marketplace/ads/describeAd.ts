import { readAmount } from '../../src/common/readAmount';
import { categoryById } from '../catalogue/categories';
import { cities, type Place } from '../catalogue/places';
import { currencies } from '../common/currencies';
import type { Ad, AdValues, SentForm, Told } from '../common/state';
import { type AdField, fieldsOf, findOption, isOnItsWay, listOf } from './adFields';

/** Whatever a form is sent with, its numbers have been read before. */
const amountIn = (values: AdValues, ...names: string[]) =>
  names.map((name) => readAmount(values[name], values.currency)).find((amount) => amount !== undefined) ?? 0;

function tell(field: AdField, values: AdValues): Told | undefined {
  if (field.tell) return field.tell(values);
  if (field.options) return findOption(field.options, values[field.name])?.title;
  const amount = readAmount(values[field.name])?.toLocaleString('en-US');
  return amount && (field.write?.(amount, values) ?? amount);
}

/** In degrees; who chose a street before the town has the point of one elsewhere. */
const FAR = 0.1;

/** The point of the street, if the form knew it and people may. */
function readPoint(values: AdValues, town?: Place) {
  const [isHidden, , , , point = ''] = listOf(values, 'address');
  const [latitude, longitude] = point.split(',').map(Number);
  const isThere = !!town && Math.hypot(latitude - town.latitude, longitude - town.longitude) < FAR;
  return isThere && isHidden !== '1' ? { latitude, longitude } : undefined;
}

/** All that an ad is known by and found by, from what its form was sent with. */
export function describeAd(form: SentForm) {
  const { values, photos } = form;
  const category = categoryById.get(Number(values.category_id));
  const fields = category ? fieldsOf(category) : [];
  const city = isOnItsWay(values) ? undefined : cities.find(({ id }) => id === Number(values.location));
  const currency = Number(values.currency) || 0;
  const told = fields.flatMap((field) => {
    const each = field.tellEach?.(values) ?? [];
    const value = field.tellEach ? undefined : tell(field, values);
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
    attributes: told.map(({ field, value, each }) => ({ name: field.label, value, each })),
    brief: told.flatMap(({ field, value }) => (field.brief && value ? [field.brief(value)] : [])),
    filters: Object.fromEntries(
      fields.flatMap(({ filters = {} }) => Object.entries(filters).map(([name, codesIn]) => [name, codesIn(values)])),
    ),
  } satisfies Partial<Ad>;
}
