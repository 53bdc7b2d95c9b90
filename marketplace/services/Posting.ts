import { readAmount } from '../../src/common/readAmount';
import {
  engineSizes,
  findOption,
  fuels,
  isConditioned,
  isOnItsWay,
  listOf,
  madeUpYears,
  rentPeriodOf,
  transmissions,
} from '../ads/adFields';
import { adForm, type Attribute, PAID } from '../ads/adForm';
import { adPage } from '../ads/adPage';
import { describeAd } from '../ads/describeAd';
import { CHECK, lists, ownAdsIn } from '../ads/ownAds';
import { notePrice } from '../ads/priceHistory';
import { carBrands, generations, modelsOf } from '../catalogue/brands';
import { categoryById } from '../catalogue/categories';
import { findCombo } from '../catalogue/promotion';
import { type Call, eachLanguage, number, same, type Service, text, type Texts } from '../common/call';
import { isPicture, keepUpload, noPicture } from '../common/keepUpload';
import type { Ad, AdValues, SentForm, State } from '../common/state';
import { now } from '../common/time';
import { findBundle } from '../people/bundles';
import { missing, noNumber } from '../people/form';
import { me, signedOut } from '../people/me';
import { lastHeart } from '../people/userCard';
import { notOffered } from './Promotion';
import { charge } from './Wallet';

const words = {
  title: ['Title', 'Заголовок', 'Վերնագիր'],
  location: ['Location', 'Местоположение', 'Գտնվելու վայր'],
  price: ['Price', 'Цена', 'Գին'],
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

/** The parts of a form by name; values whose name ends in "[]" are lists. */
function readValues({ parts }: Call) {
  const values: AdValues = {};
  for (const { name, value = '' } of parts) {
    if (!name.endsWith('[]')) values[name] = value;
    else values[name] = [...[values[name] ?? []].flat(), value];
  }
  return values;
}

const attributesOf = (form: object): Attribute[] =>
  Object.entries(form)
    .filter(([key]) => key.startsWith('fsec') || key === 'idcarcompat')
    .flatMap(([, section]) => Object.values(section as Record<string, Attribute>));

/** The new values of an ad. Values that its form doesn't ask for stay, as do photos that weren't removed. */
function readForm(call: Call, before?: SentForm): SentForm {
  const sent = readValues(call);
  const category = categoryById.get(Number(sent.category_id));
  // Each save also has its own lists of added and removed photos.
  const asked = new Set(['ufiles', 'rfiles', ...attributesOf(adForm(call, category)).map(({ name }) => name)]);
  const kept = Object.entries(before?.values ?? {}).filter(([name]) => !asked.has(name.replace('[]', '')));
  const values = { ...Object.fromEntries(kept), ...sent };
  // If people chose the condition before the form, it comes as `ad_sub_type`.
  if (category && isConditioned(category)) values.condition ??= values.ad_sub_type;
  // If nothing is ticked, `contacts[]` isn't sent. `contacts` means that there were no numbers to tick yet.
  if ('contacts' in values) delete values.contacts;
  else values['contacts[]'] ??= [];

  const photos = before?.photos ?? [];
  const removed = listOf(values, 'rfiles').map(Number);
  const names = new Set(photos.map((photo) => photo.drawing));
  const added = listOf(values, 'ufiles').map((name) => `upload/${name}`);
  const next = Math.max(0, ...photos.map(({ id }) => id)) + 1;
  return {
    values,
    photos: [
      ...photos.filter(({ id }) => !removed.includes(id)),
      ...added.filter((name) => !names.has(name)).map((name, i) => ({ id: next + i, drawing: name })),
    ],
  };
}

/** Whether the title is always made from brand and model, as for motorcycles. */
const isNamed = ({ category_id: id }: AdValues) => id === '15';

function toAd(call: Call, id: number, form: SentForm, before?: Ad): Ad {
  const facts = describeAd(form);
  const { title, description } = form.values;
  /** An unchanged text keeps its translations. */
  const written = (text: unknown, old?: Texts) => (old && text === call.say(old) ? old : same(String(text ?? '')));
  const name = eachLanguage(
    (say) =>
      facts.attributes.map(({ value = '' }) => say(value)).join(' ') ||
      say(categoryById.get(facts.categoryId)?.title ?? ''),
  );
  // A day's price and a month's can't be compared.
  const isSamePeriod = !!before && rentPeriodOf(before.form.values) === rentPeriodOf(form.values);
  return {
    ...before,
    ...facts,
    id,
    sellerId: call.userId ?? 0,
    title: isNamed(form.values) ? name : written(title, before?.title),
    body: written(description, before?.body),
    prices: notePrice(isSamePeriod ? before.prices : [], facts.price, {
      savedAt: lastHeart(call, 'ads', id),
      isConverted: before?.currency !== facts.currency,
    }),
    created: before?.created ?? now(),
  };
}

/** The errors of an ad's form, by field. */
function findErrors(call: Call, { values }: SentForm) {
  const { say } = call;
  const fields = attributesOf(adForm(call, categoryById.get(Number(values.category_id))));
  const noNumbers = fields
    .filter(
      ({ type, name }) =>
        ['number', 'price'].includes(type) && values[name] && readAmount(values[name], values.currency) === undefined,
    )
    .map(({ name, label }) => [name, { label, message: say(noNumber) }]);
  const gapIn = (name: 'title' | 'location') => ({
    [name]: { label: say(words[name]), message: say(missing) },
  });
  const errors = {
    ...(!values.location && !isOnItsWay(values) && gapIn('location')),
    ...(!values.title && !isNamed(values) && gapIn('title')),
    ...Object.fromEntries(noNumbers),
  };
  return Object.keys(errors).length ? { errors } : undefined;
}

/** The values to fill an ad's form with, in the request's language. */
const formOf = ({ say }: Call, { form, title, body }: Ad): SentForm => ({
  ...form,
  values: { ...form.values, title: say(title), description: say(body) },
});

const readCombo = ({ body }: Call) =>
  findCombo(body.selected_combo, Number(body.selected_duration), body.highlight_selected === '1');

/** Charges for posting an ad and its promotion; returns the error if that fails. */
function pay(call: Call, { categoryId, title }: Ad) {
  const { body, say } = call;
  const bundle = findBundle(me(call), categoryId, 'postings')?.uses;
  const isFromBundle = body.payment_method === '2';
  if (isFromBundle && !bundle?.available) return say(words.noBundle);
  const combo = readCombo(call);
  // The price must be the one that the app has shown.
  if (body.selected_combo && combo?.price !== Number(body.selected_price)) return say(notOffered);
  const price = (isFromBundle ? 0 : (PAID[categoryId] ?? 0)) + (combo?.price ?? 0);
  const refusal = price ? charge(call, price, words.placing, title) : undefined;
  if (!refusal && isFromBundle && bundle) bundle.available -= 1;
  return refusal;
}

function findAd({ ads, ownAds }: State, id: number) {
  const ad = ownAds.get(id) ?? ads.get(id);
  return ad?.status ? undefined : ad;
}

/** The preview of a new ad, its posting, and saving it as a draft. */
function itemAddSubmit(call: Call) {
  const { state, say, body } = call;
  if (!me(call)) return { error_msg: say(signedOut) };
  const dp = Number(body.dp) || undefined;
  const copy = dp ? state.ownAds.get(dp) : undefined;

  if (body._form_confirm !== '1') {
    const form = readForm(call, copy?.form);
    const isDraft = body._form_action === 'Save as Draft';
    const errors = isDraft ? undefined : findErrors(call, form);
    if (errors) return errors;
    const id = copy?.id ?? nextId(state);
    const ad = toAd(call, id, form);
    state.ownAds.set(id, { ...ad, list: isDraft ? lists.draft : (copy?.list ?? 'copy') });
    return isDraft ? { ok: 1 } : { ...adPage(call, ad), success: 1 };
  }

  if (!copy) return { errors: { dp: { label: '', message: say(words.gone) } } };
  const refusal = pay(call, copy);
  if (refusal) return { errors: { payment_method: { label: say(words.placing), message: refusal } } };
  // An ad that moves to another category keeps its id, unless it was saved as a draft first: the next draft would
  // get the id of that one, and the app would take it for posted.
  const id = Number(body.pp) || copy.id;
  const { list, ...ad } = copy;
  const rejected = ownAdsIn(call, 'rejected').find((old) => old.id === Number(ad.form.values.pp));
  state.ownAds.delete(copy.id);
  state.ownAds.delete(id);
  if (rejected) state.ownAds.delete(rejected.id);
  const promotions = { ...ad.promotions, ...readCombo(call)?.promotions };
  state.ads.set(id, { ...ad, id, promotions });
  return { id, icon: 'added', title: say(words.posted), info: say(words.postedInfo), message: say(words.posted) };
}

/** The preview and the saving of a change to an existing ad. */
function itemEditSubmit(call: Call) {
  const { state, say, body } = call;
  if (!me(call)) return { error_msg: say(signedOut) };
  const id = number(call, 'id');
  const before = findAd(state, id);
  if (!before || before.sellerId !== call.userId) return { error_msg: 'No such ad' };
  const form = readForm(call, before.form);
  const errors = findErrors(call, form);
  if (errors) return errors;
  const ad = toAd(call, id, form, before);
  if (body._form_confirm !== '1') return { ...adPage(call, ad), id: nextId(state), success: 1 };

  const own = state.ownAds.get(id);
  if (!own) state.ads.set(id, { ...ad, edit: { checkedBy: now() + CHECK } });
  else if (own.list === lists.rejected) state.ownAds.set(id, { ...ad, list: lists.pending, checkedBy: now() + CHECK });
  else state.ownAds.set(id, { ...ad, list: own.list });
  return { id, title: say(words.saved), info: say(words.checked), message: say(words.saved) };
}

function upload(call: Call) {
  const bytes = call.parts.find(({ name }) => name === 'image')?.bytes;
  if (!bytes?.length) return { error_msg: call.say(['No picture came', 'Файл не получен', 'Նկարը չի ստացվել']) };
  return isPicture(bytes) ? { name: keepUpload(call, bytes) } : { error_msg: call.say(noPicture) };
}

export const Posting: Service = {
  getItemAddInfo: (call) => adForm(call, categoryById.get(number(call, 'categoryId'))),

  getItemEditInfo(call) {
    const ad = findAd(call.state, number(call, 'id'));
    if (!ad || ad.sellerId !== call.userId) return { fail: 1 };
    const form = adForm(call, categoryById.get(ad.categoryId), formOf(call, ad));
    // Changing an ad that was already posted is free.
    const isNew = 'list' in ad && (ad.list === 'copy' || ad.list === lists.draft);
    return isNew ? form : { ...form, paid_info: undefined };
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

/** The ids that these attributes of a car have in the form. */
const carIds = { make: 11, model: 12, year: 13, transmission: 14, engine: 17, size: 18 };

/** The engine sizes by type of engine; −1 means that there is no choice. */
const sizesOfEngine: Partial<Record<number, number[]>> = { 1: [1, 2, 3, 4], 2: [3, 4, 5], 3: [-1], 4: [2, 3, 4] };

/** The part of the service Item that helps to fill in an ad. */
export const AdHelp: Service = {
  /** The options that depend on the choice in the field `cname`, by attribute id. */
  getChainAttributes(call) {
    if (text(call, 'cname') !== 'engine_type') return {};
    const sizes = sizesOfEngine[number(call, 'engine_type')] ?? engineSizes.map(({ id }) => id);
    return { [carIds.size]: sizes.map((id) => [id, call.say(findOption(engineSizes, id)?.title ?? '')]) };
  },

  /** The last digit of the VIN decides which car it is; VINs ending in 0 are unknown. */
  getChainAttributesVIN(call) {
    const last = Number(text(call, 'vin').at(-1)) || 0;
    if (!last) return {};
    const brand = carBrands[last % carBrands.length];
    const model = brand.models[last % brand.models.length];
    return {
      [carIds.make]: [brand.id, brand.title],
      [carIds.model]: { value: model.id, options: brand.models.map(({ id, title }) => [id, title]) },
      [carIds.year]: {
        value: madeUpYears[last - 1].id,
        options: madeUpYears.slice(0, 12).map(({ id, title }) => [id, title]),
      },
      [carIds.engine]: [fuels[0].id, call.say(fuels[0].title)],
      [carIds.transmission]: [transmissions[0].id, call.say(transmissions[0].title)],
      999: [1, 'Nobody asks for this'],
    };
  },

  getModelByBrand: (call) => modelsOf(number(call, 'brandId')),

  /** The title from the labels of make, model and year, as generated ads have it. */
  getGeneratedTitle(call) {
    const chosen = text(call, 'item')
      .split('&')
      .map((pair) => pair.split('='));
    const labelsOf = (...ids: number[]) =>
      ids.flatMap((id) => chosen.find(([name]) => name === String(id))?.[1].split(',')[0] || []);
    const car = labelsOf(carIds.make, carIds.model).join(' ');
    return { title: [car || [], labelsOf(carIds.year)].flat().join(', ') };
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
