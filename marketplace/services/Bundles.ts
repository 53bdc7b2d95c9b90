/*
 * Sells bundles of ads, republishes and renewals that are paid in advance, and lists the ones an
 * account holds. The `kinds` table drives the form, the price and the list, so a kind's field name
 * and options are written down once. The quote and the purchase both go through `priceOf`, which
 * makes the amount shown and the amount charged agree for the same input. A purchase takes the
 * money first and then puts the bundle into `account.bundles`, which the list later splits by
 * expiry time.
 */
import { PAID } from '../ads/adForm';
import { isRepublishable, noSecondTerm } from '../ads/adTerm';
import { categories, categoryById, withChildren } from '../catalogue/categories';
import { type Call, number, page, type Service, text, type Texts } from '../common/call';
import type { Bundle } from '../common/state';
import { DAY_IN_MS } from '../common/time';
import { day, money } from '../common/written';
import { me } from '../people/me';
import { charge } from './Wallet';

/**
 * Each entry holds English, Russian and Armenian in that order, and `say` picks from it.
 */
const texts = {
  bundle: ['Bundle', 'Пакет', 'Փաթեթ'],
  info: [
    'Pay for several ads in advance, and each of them costs less.',
    'Оплатите несколько объявлений заранее, и каждое обойдётся дешевле.',
    'Վճարեք մի քանի հայտարարության համար նախապես, և դրանցից յուրաքանչյուրն ավելի քիչ կարժենա։',
  ],
  category: ['Category', 'Категория', 'Բաժին'],
  chooseSub: ['Choose what you sell', 'Выберите, что продаёте', 'Ընտրեք, թե ինչ եք վաճառում'],
  price: ['Price', 'Цена', 'Գին'],
  expires: ['Expires in', 'Срок действия', 'Գործում է'],
  nothingChosen: [
    'Choose how many ads the bundle should hold',
    'Выберите количество объявлений в пакете',
    'Ընտրեք փաթեթի հայտարարությունների քանակը',
  ],
  moreIsLess: ['More ads cost less', 'Больше объявлений — ниже цена', 'Ավելի շատ հայտարարություն՝ ավելի ցածր գին'],
  freeAds: [
    'Ads of this category are free',
    'Объявления этой категории бесплатны',
    'Այս բաժնի հայտարարություններն անվճար են',
  ],
  noCategory: ['Choose a category', 'Выберите категорию', 'Ընտրեք բաժինը'],
  noActive: ['You have no active bundles', 'У вас нет активных пакетов', 'Դուք ակտիվ փաթեթներ չունեք'],
  noActiveInfo: [
    'With a bundle, ads in paid categories cost less.',
    'С пакетом объявления в платных категориях обходятся дешевле.',
    'Փաթեթով հայտարարությունները վճարովի բաժիններում ավելի քիչ արժեն։',
  ],
  noExpired: ['You have no inactive bundles', 'У вас нет неактивных пакетов', 'Դուք ոչ ակտիվ փաթեթներ չունեք'],
  noExpiredInfo: [
    'Bundles move here once they have expired.',
    'Сюда попадают пакеты с истёкшим сроком.',
    'Այստեղ են հայտնվում ժամկետանց փաթեթները։',
  ],
} as const;

/** What a bundle can contain; `share` is the price of each use, as a share of the price of an ad. */
const kinds = {
  postings: {
    field: 'number_of_postings',
    share: 1,
    options: [5, 10, 20, 50, 100],
    label: ['Number of ads', 'Количество объявлений', 'Հայտարարությունների քանակ'],
    short: ['ads', 'объявлений', 'հայտարարություն'],
  },
  republishes: {
    field: 'number_of_republishes',
    share: 0.5,
    options: [5, 10, 20, 50],
    label: ['Number of republishes', 'Количество продлений', 'Երկարաձգումների քանակ'],
    short: ['republishes', 'продлений', 'երկարաձգում'],
  },
  renewals: {
    field: 'number_of_renewals',
    share: 0.15,
    options: [10, 20, 50, 100],
    label: ['Number of renewals', 'Количество обновлений', 'Թարմացումների քանակ'],
    short: ['renewals', 'обновлений', 'թարմացում'],
  },
} as const;

/**
 * These names are also the keys under which a stored bundle keeps its numbers, so renaming a kind
 * affects bundles that accounts already hold.
 */
type Kind = keyof typeof kinds;
const kindNames = Object.keys(kinds) as Kind[];

/** Why bundles for a category can't contain this kind: it is free there, or impossible. Undefined if they can. */
const findObstacle: Record<Kind, (categoryId: number) => Texts | undefined> = {
  // One paid category among those that `withChildren` returns is enough to sell ads here, so a
  // parent category passes as soon as something below it is paid.
  postings: (id) => (withChildren(id).some((below) => PAID[below]) ? undefined : texts.freeAds),
  republishes: (id) => (isRepublishable(id) ? undefined : noSecondTerm),
  renewals: () => undefined,
};

/**
 * Used both for the text in the quote and for the stored expiry time, so the two can't drift
 * apart.
 */
const DAYS_VALID = 90;

/** The price of one ad in a bundle, in dram, by top category. */
const adPrices: Partial<Record<number, number>> = { 10: 500, 20: 700, 60: 1500, 70: 800 };
/**
 * Applies when the top category has no entry in `adPrices`.
 */
const OTHER_AD_PRICE = 300;

/** The discount in percent, from this number of ads on. */
const discounts = [
  { from: 50, percent: 25 },
  { from: 20, percent: 15 },
];

/**
 * Top categories have parent 0, so `childrenOf(0)` lists them.
 */
const childrenOf = (id: number) => categories.filter(({ parent }) => parent === id);

/**
 * Climbs until a category has no parent or a parent of 0. An unknown id has no parent to follow
 * and comes back unchanged, so it ends up with the default price.
 */
const topOf = (id: number): number => {
  const parent = categoryById.get(id)?.parent;
  return parent ? topOf(parent) : id;
};

/** The chosen numbers and their price. Numbers that aren't offered count as 0. */
function priceOf(call: Call, categoryId: number) {
  const counts = Object.fromEntries(
    kindNames.map((kind) => {
      const { field, options } = kinds[kind];
      const isSold = !findObstacle[kind](categoryId);
      // The number must equal one of the options: 10 postings are accepted, while 7 finds nothing
      // and becomes 0. A kind that can't be sold here yields false, which `|| 0` also turns into
      // 0.
      return [kind, (isSold && options.find((option) => option === number(call, field))) || 0];
    }),
  ) as Record<Kind, number>;
  const adPrice = adPrices[topOf(categoryId)] ?? OTHER_AD_PRICE;
  // With an ad price of 700, 10 postings, 10 republishes and 20 renewals cost 7000 + 3500 + 2100 =
  // 12600.
  const full = kindNames.reduce((sum, kind) => sum + counts[kind] * kinds[kind].share * adPrice, 0);
  // `find` stops at the first match, so `discounts` must stay sorted from the highest threshold
  // down; otherwise 50 ads would get 15 percent. Just the postings count towards the threshold,
  // but the percentage is taken off the whole sum.
  const percent = discounts.find(({ from }) => counts.postings >= from)?.percent ?? 0;
  // 20 postings at 700 make 14000, and 15 percent off leaves 11900. Rounding keeps the charge in
  // whole dram.
  return { counts, adPrice, full, percent, price: Math.round((full * (100 - percent)) / 100) };
}

/**
 * After `id`, `categoryId` and `expires` are taken out, `bundle` can be indexed by kind.
 */
function describe(call: Call, { id, categoryId, expires, ...bundle }: Bundle) {
  const category = categoryById.get(categoryId);
  const icon = categoryById.get(topOf(categoryId))?.icon;
  // Kinds that weren't bought are left out. The test is on `from`, not `available`, so a used up
  // kind still appears, for example as 0/10.
  const facts = kindNames.filter((kind) => bundle[kind].from > 0);
  return {
    id,
    category: call.say(category?.title ?? ''),
    // Left out for services, since the app has to cope with categories without an icon.
    ...(icon && icon !== 'services' && { icon: `${call.origin}/icons/${icon}.svg` }),
    attr: facts.map((kind) => `${bundle[kind].available}/${bundle[kind].from} ${call.say(kinds[kind].short)}`),
    valid: day(call, expires / 1000),
  };
}

/** The part of the service User that is about ads paid in advance. */
export const Bundles: Service = {
  getAddBundleForm: ({ say }) => ({
    form: [
      {
        category: {
          name: 'category',
          type: 'dropdown',
          label: say(texts.category),
          data: Object.fromEntries(childrenOf(0).map(({ id, title }) => [say(title), id])),
        },
        ...Object.fromEntries(
          Object.values(kinds).map(({ field, label, options }) => {
            // Keys that look like integers are enumerated in ascending order, so the order in
            // `options` has no effect on this object.
            const data = Object.fromEntries(options.map((option) => [String(option), option]));
            return [field, { name: field, type: 'dropdown', label: say(label), data }];
          }),
        ),
      },
    ],
    sub_categories: Object.fromEntries(
      childrenOf(0)
        .filter(({ isLeaf }) => !isLeaf)
        .map(({ id }) => [
          id,
          [{ category_ids: childrenOf(id).map((child) => ({ id: child.id, title: say(child.title) })) }],
        ]),
    ),
    sub_categories_placeholder: say(texts.chooseSub),
    info: say(texts.info),
  }),

  // Answers with a fresh quote for the current choice and stores nothing, so it can be called
  // after each change of the form.
  updateAddBundleParams(call) {
    const { say } = call;
    const categoryId = number(call, 'category');
    const { adPrice, full, percent, price } = priceOf(call, categoryId);
    // An obstacle takes the place of the unit price. Without one, a republish at an ad price of
    // 700 is shown as 350 each, before any discount.
    const hint = (kind: Kind): Texts => {
      const each = money(adPrice * kinds[kind].share);
      return findObstacle[kind](categoryId) ?? [`${each} each`, `${each} за каждое`, `Յուրաքանչյուրը՝ ${each}`];
    };
    // `findLast` picks the smallest discount above the current one: 15 percent when there is none
    // yet, 25 after 15, and undefined at 25, which leaves the banner without a message.
    const next = discounts.findLast((discount) => discount.percent > percent);
    const saved = money(full - price);
    const discount = {
      discount_banner_title:
        percent > 0
          ? say([`You save ${saved}`, `Вы экономите ${saved}`, `Դուք խնայում եք ${saved}`])
          : say(texts.moreIsLess),
      discount_banner_message:
        next &&
        say([
          `${next.percent}% off for ${next.from} ads or more.`,
          `Скидка ${next.percent}% при покупке от ${next.from} объявлений.`,
          `${next.percent}% զեղչ՝ ${next.from} հատից սկսած։`,
        ]),
    };
    return {
      params: [
        {
          key: 'price',
          label: say(texts.price),
          value: full ? money(full) : '0',
          discounted_price: price < full ? money(price) : '',
        },
        {
          key: 'expires_in',
          label: say(texts.expires),
          value: say([`${DAYS_VALID} days`, `${DAYS_VALID} дней`, `${DAYS_VALID} օր`]),
        },
      ],
      hints: Object.fromEntries(kindNames.map((kind) => [kinds[kind].field, say(hint(kind))])),
      // Left out where ads are free: the discount depends on their number.
      ...(!findObstacle.postings(categoryId) && discount),
    };
  },

  buyBundle(call) {
    const account = me(call);
    const categoryId = number(call, 'category');
    const category = categoryById.get(categoryId);
    if (!category) return { error_msg: call.say(texts.noCategory) };
    // The price is worked out again from the submitted numbers; no price is read from the call.
    const { counts, price } = priceOf(call, categoryId);
    // Zero covers both an empty choice and numbers that `priceOf` rejected.
    if (!price) return { error_msg: call.say(texts.nothingChosen) };
    // Comes after the checks, so that a wrong category or an empty choice costs nothing, and
    // before the bundle is stored, so that a refused payment leaves no bundle behind.
    const refusal = charge(call, price, texts.bundle, category.title);
    if (refusal || !account) return { error_msg: refusal };

    const uses = (kind: Kind) => ({ available: counts[kind], from: counts[kind] });
    // Added at the front, which makes the list run from newest to oldest.
    account.bundles.unshift({
      id: Date.now(),
      categoryId,
      expires: Date.now() + DAYS_VALID * DAY_IN_MS,
      postings: uses('postings'),
      republishes: uses('republishes'),
      renewals: uses('renewals'),
    });
    return { ok: 1 };
  },

  getBusinessBundles(call) {
    const account = me(call);
    if (!account) return { logout: 1 };
    const isExpired = text(call, 'status') === '2';
    // The comparison with `<=` binds tighter than `===`, so this reads as (has expired) ===
    // isExpired. A bundle that expires at this very millisecond counts as expired.
    const bundles = account.bundles.filter(({ expires }) => expires <= Date.now() === isExpired);
    // The placeholder texts below depend on `bundles`, not on this page, so a page past the end
    // doesn't claim that there are no bundles.
    const shown = page(call, bundles);
    return {
      ...shown,
      list: shown.list.map((bundle) => describe(call, bundle)),
      ...(!bundles.length && {
        messageTitle: call.say(isExpired ? texts.noExpired : texts.noActive),
        message: call.say(isExpired ? texts.noExpiredInfo : texts.noActiveInfo),
      }),
    };
  },
};
