/*
 * Shows what promotions cost and sells them for ads that are already published. The price tables
 * and the sale read the same catalogue, so the app is shown the prices that are charged. A sale
 * runs through its checks, then the wallet, and only then writes the promotion into the ad.
 */
import { describeLabel } from '../ads/cards';
import { findPromotion } from '../ads/promotion';
import { labels, paidFor, type Prices, promotionNames, promotionPrices } from '../catalogue/promotion';
import { type Call, number, type Service, text, type Texts } from '../common/call';
import { day } from '../common/written';
import { charge } from './Wallet';

/**
 * Keyed by number of days. String keys are allowed too, because `Object.keys` in `priceTable`
 * yields strings.
 */
const durations: Partial<Record<number | string, Texts>> = {
  3: ['3 days', '3 дня', '3 օր'],
  7: ['7 days', '7 дней', '7 օր'],
  14: ['14 days', '14 дней', '14 օր'],
  30: ['30 days', '30 дней', '30 օր'],
};

/**
 * Names the wallet entry of a sale and is also the message after it.
 */
const titles: Record<(typeof promotionNames)[number], Texts> = {
  top: ['Top of the list', 'Размещение вверху списка', 'Տեղադրում վերևում'],
  homepage: ['Homepage placement', 'Размещение на главной странице', 'Տեղադրում գլխավոր էջում'],
  label: ['Label', 'Метка', 'Պիտակ'],
};

export const notOffered: Texts = [
  'This is not on offer',
  'Такая услуга не предлагается',
  'Նման ծառայություն չի առաջարկվում',
];

const refusals = {
  notYours: [
    'You can only promote your own active ads',
    'Продвигать можно только свои активные объявления',
    'Կարող եք գովազդել միայն Ձեր ակտիվ հայտարարությունները',
  ],
  running: ['The ad has this already', 'Эта услуга уже подключена', 'Այս ծառայությունն արդեն միացված է'],
  noPhoto: ['Add a photo first', 'Сначала добавьте фото', 'Նախ ավելացրեք լուսանկար'],
} as const;

/**
 * Gives the app the choices and their prices, matched by days: a price under 7 appears in `data`
 * as "7 days" with the value 7.
 */
const priceTable = ({ say }: Call, prices: Prices) => ({
  data: Object.fromEntries(Object.keys(prices).map((days) => [say(durations[days] ?? days), Number(days)])),
  price: prices,
});

/** Charges for a promotion and starts it. Returns the fields of the reply, also after a refusal. */
function sell(call: Call) {
  const { say, state, userId } = call;
  const ad = state.ads.get(number(call, 'id'));
  const name = promotionNames.find((known) => known === text(call, 'type'));
  const days = number(call, 'duration');
  const label = name === 'label' ? labels.find(({ id }) => id === number(call, 'labelId')) : undefined;
  // A label has its own prices; the other promotions are priced by name. An unknown name, label or
  // duration ends as `undefined` and is refused below.
  const price = (name === 'label' ? label?.prices : name && promotionPrices[name])?.[days];

  // Drafts and rejected ads are kept in `ownAds`, so the lookup in `ads` doesn't find them and
  // they are refused here.
  if (!ad || ad.status || ad.sellerId !== userId) return { message: say(refusals.notYours) };
  if (!name || !price) return { message: say(notOffered) };
  if (findPromotion(ad, name)) return { message: say(refusals.running) };
  if (name === 'homepage' && !ad.photos.length) return { message: say(refusals.noPhoto) };
  // Charging comes after the other checks, since nothing below can refuse any more and no refund
  // is needed.
  const refusal = charge(call, price, titles[name], ad.title);
  if (refusal) return { message: refusal };
  // The spread keeps promotions of other kinds that the ad has.
  ad.promotions = { ...ad.promotions, [name]: paidFor(days, label?.id) };
  return { success: 1, price, message: say(titles[name]) };
}

/** The part of the service Item that sells promotions for ads. */
export const Promotion: Service = {
  getFullPaymentInfo(call) {
    const { say, state } = call;
    const ad = state.ads.get(number(call, 'id'));
    return Object.fromEntries(
      promotionNames.map((name) => {
        const running = ad && findPromotion(ad, name);
        const offer = {
          valid_until: running ? day(call, running.expires / 1000) : '',
          expires: running ? say(durations[running.days] ?? '') : '',
          duration: priceTable(call, promotionPrices[name]),
        };
        const offeredLabels = labels.map((label) => [
          label.id,
          { label: describeLabel(call, label), duration: priceTable(call, label.prices) },
        ]);
        return [name, name === 'label' ? { ...offer, labels: Object.fromEntries(offeredLabels) } : offer];
      }),
    );
  },

  // `sell` sets `success` only after a sale, so the 0 before the spread remains for refusals.
  payItemWallet: (call) => ({ message: { success: 0, ...sell(call) } }),
};
