import { adForm, type Attribute, PAID } from '../adForm';
import { adPage } from '../adPage';
import { findBundle } from '../bundles';
import { type Call, number, same, type Service, text, type Texts } from '../call';
import {
  carIds,
  engineSizes,
  findBrand,
  findModel,
  generations,
  modelsOf,
  sizesOfEngine,
  transmissions,
  years,
} from '../cars';
import { currencies } from '../currencies';
import type { Ad } from '../seed/ads';
import { carBrands } from '../seed/ads';
import { categoryById } from '../seed/categories';
import { CHECK } from '../ownAds';
import { cities } from '../seed/places';
import { notePrice } from '../priceHistory';
import { promotionsOf } from '../seed/promotion';
import type { SentForm, State } from '../state';
import { keepUpload } from '../keepUpload';
import { now } from '../time';
import { me } from './User';
import { charge } from './Wallet';

const DRAFT = 1;
const PENDING = 3;
const REJECTED = 4;

const words = {
  title: ['Title', 'Заголовок', 'Վերնագիր'],
  location: ['Location', 'Местоположение', 'Գտնվելու վայր'],
  price: ['Price', 'Цена', 'Գին'],
  missing: ['Please fill this in', 'Заполните это поле', 'Լրացրեք այս դաշտը'],
  noNumber: ['This must be a number', 'Здесь должно быть число', 'Այստեղ պետք է լինի թիվ'],
  gone: ['This ad has been posted already', 'Это объявление уже размещено', 'Այս հայտարարությունն արդեն տեղադրված է'],
  placing: ['Placing an ad', 'Размещение объявления', 'Հայտարարության տեղադրում'],
  noBundle: ['Your bundle is used up', 'Ваш пакет использован', 'Ձեր փաթեթն սպառված է'],
  posted: ['Your ad has been posted', 'Ваше объявление размещено', 'Ձեր հայտարարությունը տեղադրված է'],
  postedInfo: [
    'People will see it in a few minutes.',
    'Люди увидят его через несколько минут.',
    'Մարդիկ այն կտեսնեն մի քանի րոպեից։',
  ],
  saved: ['Your changes have been saved', 'Изменения сохранены', 'Փոփոխությունները պահպանված են'],
  checked: ['We will check the ad again.', 'Мы проверим объявление ещё раз.', 'Մենք կրկին կստուգենք հայտարարությունը։'],
} satisfies Record<string, Texts>;

const nextId = ({ ads, ownAds }: State) => Math.max(...ads.keys(), ...ownAds.keys()) + 1;

/** The parts of a form by name; those that end in "[]" make lists. */
function readValues({ parts }: Call) {
  const values: SentForm['values'] = {};
  for (const { name, value = '' } of parts) {
    if (!name.endsWith('[]')) values[name] = value;
    else values[name] = [...((values[name] as string[] | undefined) ?? []), value];
  }
  return values;
}

const listOf = (values: SentForm['values'], name: string) => (values[name] ?? []) as string[];

/** What was sent now, with the photos that the ad had before. */
function readForm(call: Call, before?: SentForm): SentForm {
  // Who edits an ad isn't asked again what kind it is.
  const { type = '', ad_sub_type = '' } = before?.values ?? {};
  const values: SentForm['values'] = { type, ad_sub_type, ...readValues(call) };
  const removed = listOf(values, 'rfiles[]').map(Number);
  const names = new Set(before?.photos.map((photo) => photo.drawing));
  const added = listOf(values, 'ufiles[]').map((name) => `upload/${name}`);
  const kept = (before?.photos ?? []).filter(({ id }) => !removed.includes(id));
  const next = Math.max(0, ...(before?.photos ?? []).map(({ id }) => id)) + 1;
  return {
    values,
    photos: [...kept, ...added.filter((name) => !names.has(name)).map((name, i) => ({ id: next + i, drawing: name }))],
    carNames: readCars(String(values.car_compat ?? '')),
  };
}

const readCars = (cars: string) =>
  cars
    .split(',')
    .filter(Boolean)
    .map((car) => {
      const [brand, model, generation] = car.split(':').map(Number);
      return [findBrand(brand)?.title ?? '', findModel(model)?.title ?? '', generations[(generation % 10) - 1] ?? ''];
    });

const attributesOf = (form: object): Attribute[] =>
  Object.entries(form)
    .filter(([key]) => key.startsWith('fsec') || key === 'idcarcompat')
    .flatMap(([, section]) => Object.values(section as Record<string, Attribute>));

const labelOf = ({ data }: Attribute, value: string) => {
  const options = Array.isArray(data)
    ? (data as { key: string; value: number }[]).map(({ key, value: id }) => [key, id])
    : Object.entries((data ?? {}) as Record<string, number>);
  return options.find(([, id]) => String(id) === value)?.[0];
};

/** How the ad's page writes an amount: "59,000 km". */
function writeNumber({ name }: Attribute, amount: string, fields: Attribute[], values: SentForm['values']) {
  const unit = fields.find((field) => field.name === `_${name}_unit`);
  const label = unit && labelOf(unit, String(values[unit.name] || unit.value));
  return [(Number(amount) || 0).toLocaleString('en-US'), label].filter(Boolean).join(' ');
}

/** The ad that a form describes. */
function toAd(call: Call, id: number, form: SentForm, before?: Ad): Ad {
  const { values, photos } = form;
  const category = categoryById.get(Number(values.category_id));
  const city = cities.find((place) => place.id === Number(values.location)) ?? cities[0];
  const fields = attributesOf(adForm(call, category));
  const shown = fields.flatMap((attribute) => {
    const value = String(values[attribute.name] ?? '');
    const isTold = (attribute.id >= 10 && attribute.id < 50) || attribute.name === 'colour';
    const isShown = ['dropdown', 'number'].includes(attribute.type) && isTold;
    const label = attribute.name === 'model' ? findModel(Number(value))?.title : (labelOf(attribute, value) ?? value);
    const text = attribute.type === 'number' ? writeNumber(attribute, value, fields, values) : String(label);
    return isShown && value && value !== '0' && label ? [{ name: same(attribute.label), value: text }] : [];
  });
  const title = String(values.title || shown.map(({ value }) => value).join(' ') || call.say(category?.title ?? ''));
  const currency = Number(values.currency) || 0;
  const price = (Number(values.price ?? values.salary_from) || 0) * currencies[currency].rate;
  return {
    latitude: city.latitude,
    longitude: city.longitude,
    ...before,
    id,
    categoryId: Number(values.category_id),
    sellerId: call.userId ?? 0,
    cityId: city.id,
    title: same(title),
    body: same(String(values.description ?? '')),
    price,
    currency,
    prices: notePrice(before?.prices ?? [], price),
    created: before?.created ?? Math.floor(Date.now() / 1000),
    photos: photos.map(({ drawing }) => drawing),
    attributes: shown,
    filters: before?.filters ?? {},
    form: !before || before.form ? form : undefined,
  };
}

/** What is wrong with an ad, by the names of the values. */
function findErrors({ say }: Call, { values }: SentForm) {
  const error = (name: 'title' | 'location' | 'price', message: Texts) => ({
    [name]: { label: say(words[name]), message: say(message) },
  });
  const errors = {
    ...(!values.location && error('location', words.missing)),
    // Motorcycles are named by the marketplace.
    ...(!values.title && values.category_id !== '15' && error('title', words.missing)),
    ...(Number.isNaN(Number(values.price ?? 0)) && error('price', words.noNumber)),
  };
  return Object.keys(errors).length ? { errors } : undefined;
}

/** The values of an ad that was never sent by a form. */
const formOf = (call: Call, ad: Ad): SentForm => ({
  values: {
    category_id: String(ad.categoryId),
    location: String(ad.cityId),
    title: call.say(ad.title),
    description: call.say(ad.body),
    price: String(ad.price),
    salary_from: String(ad.price),
    currency: '0',
    'contacts[]': ['phone'],
    make: String(ad.filters.bid ?? ''),
    model: String(ad.filters.mid ?? ''),
    year: ad.filters.year ? String(years.indexOf(String(ad.filters.year)) + 1) : '',
    mileage: String(ad.filters.mileage ?? ''),
    rooms: String(ad.filters.rooms ?? ''),
    area: String(ad.filters.area ?? ''),
    floor: String(ad.filters.floor ?? ''),
    condition: String(ad.filters.condition ?? ''),
    colour: String(ad.filters.color ?? ''),
    schedule: String(ad.filters.schedule ?? ''),
  },
  photos: ad.photos.map((drawing, i) => ({ id: i + 1, drawing })),
});

/** Takes what the place of an ad and its promotion cost; gives the text to answer with when that fails. */
function pay(call: Call, { categoryId, title }: Ad) {
  const { body, say } = call;
  const bundle = findBundle(me(call), categoryId, 'postings')?.uses;
  const isFromBundle = body.payment_method === '2';
  if (isFromBundle && !bundle?.available) return say(words.noBundle);
  const price = (isFromBundle ? 0 : (PAID[categoryId] ?? 0)) + (Number(body.selected_price) || 0);
  const refusal = price ? charge(call, price, words.placing, title) : undefined;
  if (!refusal && isFromBundle && bundle) bundle.available -= 1;
  return refusal;
}

function findAd({ ads, ownAds }: State, id: number) {
  const ad = ownAds.get(id) ?? ads.get(id);
  return ad?.status ? undefined : ad;
}

/** Both stages of a new ad, and its way into the drafts. */
function itemAddSubmit(call: Call) {
  const { state, say, body } = call;
  if (!me(call)) return { logout: 1 };
  const dp = Number(body.dp) || undefined;
  const copy = dp ? state.ownAds.get(dp) : undefined;

  if (body._form_confirm !== '1') {
    const form = readForm(call, copy && (state.sentForms.get(copy.id) ?? formOf(call, copy)));
    const isDraft = body._form_action === 'Save as Draft';
    const errors = isDraft ? undefined : findErrors(call, form);
    if (errors) return errors;
    const id = copy?.id ?? nextId(state);
    const ad = toAd(call, id, form);
    state.ownAds.set(id, { ...ad, list: isDraft ? DRAFT : (copy?.list ?? 'copy') });
    state.sentForms.set(id, form);
    return isDraft ? { ok: 1 } : { ...adPage(call, ad), success: 1 };
  }

  if (!copy) return { errors: { dp: { label: '', message: say(words.gone) } } };
  const refusal = pay(call, copy);
  if (refusal) return { errors: { payment_method: { label: say(words.placing), message: refusal } } };
  // An ad that moves to another category keeps its id.
  const id = Number(body.pp) || copy.id;
  const { list, ...ad } = copy;
  state.ownAds.delete(copy.id);
  state.ownAds.delete(id);
  const promotions = { ...ad.promotions, ...promotionsOf(body.selected_combo, Number(body.selected_duration)) };
  state.ads.set(id, { ...ad, id, promotions });
  state.sentForms.set(id, state.sentForms.get(copy.id) ?? formOf(call, ad));
  return { id, icon: 'added', title: say(words.posted), info: say(words.postedInfo), message: say(words.posted) };
}

/** Both stages of a change to an ad that was posted before. */
function itemEditSubmit(call: Call) {
  const { state, say, body } = call;
  const id = number(call, 'id');
  const before = findAd(state, id);
  if (!before || before.sellerId !== call.userId) return { error_msg: 'No such ad' };
  const form = readForm(call, state.sentForms.get(id) ?? formOf(call, before));
  const errors = findErrors(call, form);
  if (errors) return errors;
  const ad = toAd(call, id, form, before);
  if (body._form_confirm !== '1') return { ...adPage(call, ad), id: nextId(state), success: 1 };

  state.sentForms.set(id, form);
  const own = state.ownAds.get(id);
  if (!own) state.ads.set(id, { ...ad, edit: { checkedBy: now() + CHECK } });
  else if (own.list === REJECTED) state.ownAds.set(id, { ...ad, list: PENDING, checkedBy: now() + CHECK });
  else state.ownAds.set(id, { ...ad, list: own.list });
  return { id, title: say(words.saved), info: say(words.checked), message: say(words.saved) };
}

function upload(call: Call) {
  const bytes = call.parts.find(({ name }) => name === 'image')?.bytes;
  if (!bytes?.length) return { error_msg: call.say(['No picture came', 'Файл не получен', 'Նկարը չի ստացվել']) };
  return { name: keepUpload(call, bytes) };
}

export const Posting: Service = {
  getItemAddInfo: (call) => adForm(call, categoryById.get(number(call, 'categoryId'))),

  getItemEditInfo(call) {
    const ad = findAd(call.state, number(call, 'id'));
    if (!ad || ad.sellerId !== call.userId) return { fail: 1 };
    const form = adForm(call, categoryById.get(ad.categoryId), call.state.sentForms.get(ad.id) ?? formOf(call, ad));
    // What is on sale has its place already.
    return 'list' in ad && ad.list !== PENDING ? form : { ...form, paid_info: undefined };
  },

  acceptPostingRules(call) {
    const account = me(call);
    if (account) account.isRulesAccepted = true;
    return { ok: account ? 1 : 0 };
  },

  itemAddSubmit,
  itemEditSubmit,
  uploadItemImage: upload,
  uploadItemDocument: upload,
};

/** The part of the service Item that helps to fill in an ad. */
export const AdHelp: Service = {
  /** Options by attribute id, for those that hang on the one named `cname`. */
  getChainAttributes(call) {
    if (text(call, 'cname') !== 'engine_type') return {};
    const sizes = sizesOfEngine[number(call, 'engine_type')] ?? engineSizes.map((_, i) => i + 1);
    return { [carIds.size]: sizes.map((id) => [id, engineSizes[id - 1] ?? '']) };
  },

  /** The car is made up from the VIN's last digit; nobody knows one that ends in 0. */
  getChainAttributesVIN(call) {
    const last = Number(text(call, 'vin').at(-1)) || 0;
    if (!last) return {};
    const brand = carBrands[last % carBrands.length];
    const model = brand.models[last % brand.models.length];
    return {
      [carIds.make]: [brand.id, brand.title],
      [carIds.model]: { value: model.id, options: brand.models.map(({ id, title }) => [id, title]) },
      [carIds.year]: { value: last, options: years.slice(0, 12).map((year, i) => [i + 1, year]) },
      [carIds.engine]: [1, call.say(['Petrol', 'Бензин', 'Բենզին'])],
      [carIds.transmission]: [1, call.say(transmissions[0])],
      999: [1, 'Nobody asks for this'],
    };
  },

  getModelByBrand: (call) => modelsOf(number(call, 'brandId')),

  /** From the labels of make, model and year. */
  getGeneratedTitle(call) {
    const chosen = text(call, 'item')
      .split('&')
      .map((pair) => pair.split('='));
    const labels = [carIds.make, carIds.model, carIds.year].flatMap(
      (id) => chosen.find(([name]) => name === String(id))?.[1].split(',')[0] || [],
    );
    return { title: labels.join(' ') };
  },
};

export const Brand: Service = {
  getCarBrands: () => ({ data: carBrands.map(({ id, title }) => [title, id]) }),
  getCarModels: (call) => ({
    data: [{ models: Object.entries(modelsOf(number(call, 'brandId'))) }],
  }),
  getCarModelGenerations: (call) => ({
    data: generations.map((title, i) => [title, number(call, 'modelId') * 10 + i + 1]),
  }),
};
