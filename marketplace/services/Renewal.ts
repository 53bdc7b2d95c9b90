/*
 * Moves published ads up again, now or at intervals, and gives ads a new term. For a renewal the
 * app first fetches a form with a price, which is remembered; when the form is sent, the plan is
 * computed afresh and its price compared before anything is paid. Payment comes from the wallet or
 * a bundle, and the ad changes only after it succeeds. Republishing is one step, and also brings
 * an inactive ad back among the published ones.
 */
import { freeRenewalOf, isRepublishable, noSecondTerm, TERM, termOf, timeLeft } from '../ads/adTerm';
import { findOwnAd } from '../ads/ownAds';
import { categoryById } from '../catalogue/categories';
import { type Call, number, type Service, text, type Texts } from '../common/call';
import type { Ad } from '../common/state';
import { DAY, now } from '../common/time';
import { shortDay } from '../common/written';
import { findBundle } from '../people/bundles';
import { me } from '../people/me';
import { charge, findNewPrice, rememberPrice } from './Wallet';

/**
 * The price of one renewal: a plan with three costs 900.
 */
const RENEWAL_PRICE = 300;
const REPUBLISH_PRICE = 1000;

const texts = {
  renewal: ['Ad renewal', 'Обновление объявления', 'Հայտարարության թարմացում'],
  republishing: ['Ad republishing', 'Продление объявления', 'Հայտարարության երկարաձգում'],
  noAd: ['There is no such ad', 'Такого объявления нет', 'Նման հայտարարություն չկա'],
  offSale: [
    'This ad is no longer on sale',
    'Это объявление снято с продажи',
    'Այս հայտարարությունն այլևս վաճառքում չէ',
  ],
  noBundle: ['Your bundle is used up', 'Ваш пакет использован', 'Ձեր փաթեթն սպառված է'],
  renewed: [
    'This ad has been renewed already',
    'Это объявление уже обновлено',
    'Այս հայտարարությունն արդեն թարմացված է',
  ],
  tooLong: [
    'The ad ends before its last renewal',
    'Объявление закончится раньше последнего обновления',
    'Հայտարարությունը կավարտվի մինչև վերջին թարմացումը',
  ],
  tooEarly: [
    'An ad can be republished in the last 7 days of its term',
    'Объявление можно продлить в последние 7 дней его срока',
    'Հայտարարությունը կարելի է երկարաձգել ժամկետի վերջին 7 օրվա ընթացքում',
  ],
  ending: [
    'This ad ends soon. Republish it to keep it alive.',
    'Срок объявления скоро закончится. Продлите его.',
    'Հայտարարության ժամկետը շուտով կավարտվի։ Երկարաձգեք այն։',
  ],
} satisfies Record<string, Texts>;

/** The intervals of automatic renewal, in days. The app sends the position. */
const intervals: { days: number; label: Texts }[] = [
  { days: 0, label: ['Only now', 'Только сейчас', 'Միայն հիմա'] },
  { days: 1, label: ['Every day', 'Каждый день', 'Ամեն օր'] },
  { days: 3, label: ['Every 3 days', 'Раз в 3 дня', '3 օրը մեկ'] },
  { days: 7, label: ['Every week', 'Раз в неделю', 'Շաբաթը մեկ'] },
];

/** The category and its parents, from the inside out. */
function pathOf(id: number): number[] {
  // An id without a parent, or one that isn't in the catalogue, ends the path. For a category 12
  // under a top category 3 the result is [12, 3].
  const parent = categoryById.get(id)?.parent;
  return parent ? [id, ...pathOf(parent)] : [id];
}

/** The bundle that can pay for this ad, as the app expects it. */
function bundleFor(call: Call, { categoryId }: Ad, use: 'renewals' | 'republishes', times?: number) {
  // Without a fitting bundle the counts are 0 and the date is undefined, but the category path is
  // still sent.
  const bundle = findBundle(me(call), categoryId, use, times);
  const { available = 0, from = 0 } = bundle?.uses ?? {};
  return { available, from, expirationDate: bundle?.expirationDate, categoryIds: pathOf(categoryId) };
}

/**
 * `price` is the total, while `times` is what a bundle loses. It defaults to 1, as for
 * republishing.
 */
type Payment = { price: number; times?: number; isFromWallet: boolean };

/** Charges the bundle or the wallet; returns the error if that fails. */
function pay(call: Call, ad: Ad, use: 'renewals' | 'republishes', { price, times = 1, isFromWallet }: Payment) {
  // A free renewal touches neither wallet nor bundle, whatever payment method was sent.
  if (!price) return undefined;
  if (isFromWallet) return charge(call, price, use === 'renewals' ? texts.renewal : texts.republishing, ad.title);
  const uses = findBundle(me(call), ad.categoryId, use, times)?.uses;
  // A bundle pays for all renewals or none: with 2 left, a plan of 3 is refused and the 2 remain.
  if (!uses || uses.available < times) return call.say(texts.noBundle);
  uses.available -= times;
  return undefined;
}

/** The price and dates of the chosen interval and number of renewals. */
function planRenewal(call: Call, ad: Ad, asked: { repeat: number; count: number; takesMost: boolean }) {
  const isPrivate = !me(call)?.accountType;
  // Private accounts can only renew now. For the others a position outside the list also falls
  // back to the first interval.
  const { days } = (!isPrivate && intervals[asked.repeat]) || intervals[0];
  const { ends } = termOf(ad);
  // The first renewal is immediate, hence the 1. An ad that ends in 10 days and is renewed every 3
  // gets 1 + floor(10 / 3) = 4, on days 0, 3, 6 and 9.
  const most = days ? 1 + Math.floor((ends - now()) / (days * DAY)) : 1;
  // A count of 0, as when none was sent, becomes 1. One above `most` isn't lowered here, but
  // refused when the form is sent.
  const times = asked.takesMost ? most : Math.max(1, Math.floor(asked.count));
  const freeFrom = freeRenewalOf(ad);
  // Only private accounts renew for free, and only once the ad's free date has come.
  const isFree = isPrivate && freeFrom <= now();
  return {
    isPrivate,
    days,
    most,
    times,
    price: isFree ? 0 : RENEWAL_PRICE * times,
    freeFrom: isPrivate && !isFree && freeFrom < ends ? freeFrom : undefined,
    dates: Array.from({ length: times }, (_, i) => now() + i * days * DAY),
  };
}

type Plan = ReturnType<typeof planRenewal>;

/**
 * The key of a remembered price. It holds the interval and count, so prices seen for different
 * choices don't mix.
 */
const nameOf = ({ id }: Ad, { days, times }: Plan) => `renewal ${id} ${days} ${times}`;

function renewForm(call: Call, ad: Ad, plan: Plan) {
  const { isPrivate, days, most, times, price, freeFrom, dates } = plan;
  const { say } = call;
  // Read from the ad at this moment, so that after a successful renewal the same function shows
  // the ad as renewed.
  const { ends, isRenewed, isExpiring, canRepublish } = termOf(ad);
  const renewals = ad.renewals ?? [];
  // If there is nothing to choose, the list holds just 0, which is also the field's value then.
  const counts = most > 1 ? Array.from({ length: most }, (_, i) => i + 1) : [0];
  // Too short also means that the chosen interval doesn't fit in even once before the end.
  const isTooShort = isExpiring || (days > 0 && most === 1);
  return {
    formData: [
      {
        repeat: { name: 'repeat', data: Object.fromEntries(intervals.map(({ label }, i) => [say(label), i])) },
        ...(days > 0 && {
          renew_count: {
            name: 'renew_count',
            data: Object.fromEntries(counts.map((count) => [count, count])),
            value: most > 1 ? times : 0,
          },
        }),
      },
    ],
    infoData: {
      price: isRenewed ? 0 : rememberPrice(call, nameOf(ad, plan), price),
      bundle: bundleFor(call, ad, 'renewals', times),
      autorenewDates: isRenewed ? renewals : dates,
      appliedAutorenewsCount: renewals.filter((time) => time <= now()).length,
      nextRenewTimestamp: renewals.find((time) => time > now()),
      isRenewed: isRenewed ? 1 : 0,
      republishText: isTooShort && canRepublish && (isRenewed || !isPrivate) ? say(texts.ending) : '',
      paidRenewTexts: [],
      inPaidRenewPeriod: freeFrom ? 1 : 0,
      nextFreeRenewDateString: freeFrom ? shortDay(call, freeFrom) : '',
      expirationDate: ends,
      isUserIndividiual: isPrivate ? 1 : 0,
    },
  };
}

/** Returns the renewal form with its price, and renews the ad when the form is sent. */
function itemRenewForm(call: Call) {
  // The form arrives in two ways: its choices come as parameters while the person is looking, and
  // in the body once it is sent.
  const { body, say } = call;
  const isSent = body._form_action === 'Send';
  const ad = findOwnAd(call, isSent ? Number(body.id) : number(call, 'id'));
  // An ad with a `list` is not among the published ones, so it has to be republished rather than
  // renewed.
  if (!ad || 'list' in ad) return isSent ? { error_msg: say(texts.offSale) } : { error: say(texts.offSale) };
  const plan = planRenewal(call, ad, {
    repeat: Number(isSent ? body.repeat : text(call, 'repeat')) || 0,
    count: Number(isSent ? body.renew_count : text(call, 'renew_count')) || 0,
    takesMost: text(call, 'use_max_renew_count') === '1',
  });
  if (!isSent) return renewForm(call, ad, plan);
  // Postponing only notes when the free renewal is due. It returns before the checks and the
  // payment, so it costs nothing.
  if (body.renew_later === '1') {
    ad.remindsOn = freeRenewalOf(ad);
    return renewForm(call, ad, plan);
  }

  if (termOf(ad).isRenewed) return { error_msg: say(texts.renewed) };
  // Paid dates must not lie beyond the end of the ad. With `use_max_renew_count` both numbers are
  // equal and this can't happen.
  if (plan.times > plan.most) {
    const error = { label: say(texts.renewal), message: say(texts.tooLong) };
    return { ...renewForm(call, ad, plan), formData: { errors: { renew_count: error } } };
  }
  const isFromWallet = body.payment_method === '1';
  // `??` makes the order matter: if the price check returns a message, `pay` isn't called and
  // nothing is charged.
  const refusal =
    findNewPrice(call, nameOf(ad, plan), plan.price) ?? pay(call, ad, 'renewals', { ...plan, isFromWallet });
  if (refusal) return { error_msg: refusal };
  // The dates start with the present moment and ascend, which `renewForm` needs to find the next
  // renewal.
  ad.renewals = plan.dates;
  return renewForm(call, ad, plan);
}

/** The part of the service User that renews ads (moves them up again) and republishes them (for a new term). */
export const Renewal: Service = {
  itemRenewForm,

  getItemRepublishPrice(call) {
    const ad = findOwnAd(call, number(call, 'id'));
    if (!ad) return { error_msg: call.say(texts.noAd) };
    if (!isRepublishable(ad.categoryId)) return { disable_republish: 1 };
    // Quotes the constant that `republishItem` charges, along with the bundle that could pay
    // instead.
    return { republish_price: REPUBLISH_PRICE, bundle_info: bundleFor(call, ad, 'republishes') };
  },

  republishItem(call) {
    const ad = findOwnAd(call, number(call, 'id'));
    if (!ad) return { fail: 1, error_msg: call.say(texts.noAd) };
    if (!isRepublishable(ad.categoryId)) return { fail: 1, error_msg: call.say(noSecondTerm) };
    if (!termOf(ad).canRepublish) return { fail: 1, error_msg: call.say(texts.tooEarly) };
    const isFromWallet = text(call, 'fromWallet') === 'true';
    // Payment is the last step that can refuse, so a refused ad keeps its term and its list.
    const refusal = pay(call, ad, 'republishes', { price: REPUBLISH_PRICE, isFromWallet });
    if (refusal) return { fail: 1, error_msg: refusal };

    // With 5 days left the new end is 5 days plus `TERM` from now; for an ad that has run out it
    // is `TERM` from now.
    const { ads, ownAds } = call.state;
    // The rest of the old term is added.
    const ends = Math.max(termOf(ad).ends, now()) + TERM;
    // Taking `list` out matters, because `itemRenewForm` treats an ad that has one as off sale.
    const { list, ...published }: Ad & { list?: unknown } = { ...ad, movedUp: now(), ends };
    // Future renewals are paid for and stay. An inactive ad that is published again counts as renewed today.
    if (list !== undefined) published.renewals = [now()];
    // The ad keeps its id and must be in one map only. For an ad that was already published the
    // deletion does nothing, and `set` replaces the old entry.
    ownAds.delete(ad.id);
    ads.set(ad.id, published);
    return { ok: 1, valid: timeLeft(call, published) };
  },
};
