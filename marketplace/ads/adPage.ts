/*
 * Builds the full data of one ad's page, and separately the form for reporting an ad. `adPage`
 * starts from the same card that lists use and lays further parts over it, so a key spread later
 * replaces an earlier one. `detailsOf` adds the part that depends on the category, and
 * `readAddress` decides whether an exact point may be shown. The invented extras draw on
 * generators seeded with the ad's id, not on stored data. `reportForm` needs only the request's
 * language and numbers its reasons from 1.
 */
import { sayStreet } from '../catalogue/addresses';
import { readCars } from '../catalogue/brands';
import { homes, withChildren } from '../catalogue/categories';
import { cities } from '../catalogue/places';
import type { Call, Texts } from '../common/call';
import { currencies } from '../common/currencies';
import { seeded } from '../common/random';
import type { Ad } from '../common/state';
import { convert, day, photo } from '../common/written';
import { conversationsOf } from '../people/conversations';
import { employerOf, resumeOf } from '../people/resumes';
import { sellerOf } from '../people/userCard';
import { cars, listOf } from './adFields';
import { movedUpOf } from './adTerm';
import { callList } from './callList';
import { adCard, placeOf } from './cards';
import { priceHistory } from './priceHistory';
import { describePromotions } from './promotion';

/**
 * In English, Russian and Armenian, the order that `say` gets everywhere here. `detailsOf` draws
 * one chance per entry in this order, so inserting an entry in the middle changes the equipment of
 * existing ads.
 */
const equipment: Texts[] = [
  ['Air conditioning', 'Кондиционер', 'Օդորակիչ'],
  ['Heated seats', 'Подогрев сидений', 'Նստատեղերի տաքացում'],
  ['Parking sensors', 'Парктроник', 'Կայանման տվիչներ'],
  ['Leather interior', 'Кожаный салон', 'Կաշվե սրահ'],
  ['Cruise control', 'Круиз-контроль', 'Կրուիզ-հսկիչ'],
];

const isHome = ({ categoryId }: Ad) => homes.includes(categoryId);

/** The details on an ad's page, which depend on its category. */
function detailsOf(call: Call, ad: Ad) {
  const { say } = call;
  // A different offset from the one in `adPage`, so draws made here don't shift the draws there.
  const random = seeded(ad.id + 5);
  // `describeAd` fills either `value` or the list `each`, so an attribute without a single value
  // becomes an array of texts.
  const attributes = ad.attributes.map(({ name, value, each }) => ({
    name: say(name),
    value: value ? say(value) : each.map(say),
  }));

  if (cars.includes(ad.categoryId)) {
    const chosen = equipment.filter(() => random.chance(0.7)).map(say);
    // Cars group their attributes under headings in `gattr` and return no `attr`; `adPage` has
    // already cleared the card's joined `attr`, so none is left. Videos go to made-up ads whose id
    // divides by 3: ad 12 has two, ad 13 none.
    return {
      gattr: {
        [say(['Details', 'Характеристики', 'Տվյալներ'])]: attributes,
        ...(ad.isMadeUp && { [say(['Equipment', 'Комплектация', 'Կահավորում'])]: [{ value: chosen }] }),
      },
      youtube_ids: ad.isMadeUp && ad.id % 3 === 0 ? ['kelvo-drive', 'kelvo-inside'] : [],
    };
  }
  if (isHome(ad)) {
    const minutes = say(['min', 'мин', 'րոպե']);
    const metres = say(['m', 'м', 'մ']);
    // The distances are the same for every home, so only made-up ads get them. A row may lack its
    // third cell, the minutes, as the airport's does.
    return {
      attr: attributes,
      ...(ad.isMadeUp && {
        poilist: {
          title: say(['Nearby', 'Рядом', 'Մոտակայքում']),
          data: [
            [say(['Bus stop', 'Автобусная остановка', 'Ավտոբուսի կանգառ']), `650 ${metres}`, `8 ${minutes}`],
            [say(['School', 'Школа', 'Դպրոց']), `300 ${metres}`, `4 ${minutes}`],
            [say(['Airport', 'Аэропорт', 'Օդանավակայան']), say(['12 km', '12 км', '12 կմ'])],
          ],
        },
      }),
    };
  }
  if (ad.categoryId === 131) {
    const data = readCars(ad.form.values.car_compat);
    // With no cars chosen, `compat` is undefined, so the page gets no title above an empty list.
    return {
      attr: attributes,
      compat: data.length ? { title: say(['Fits', 'Подходит для', 'Համապատասխանում է']), data } : undefined,
    };
  }
  // The account may be missing, hence the optional chaining below: the attributes are still
  // returned.
  const seller = call.state.accounts.get(ad.sellerId);
  return {
    attr: attributes,
    ...(ad.categoryId === 61 && seller?.employer && { employerInfo: employerOf(call, seller) }),
    ...(ad.categoryId === 62 && seller?.resume && { resume: resumeOf(call, seller, true) }),
  };
}

/** Street and building, unless the seller hides them. */
function readAddress(call: Call, { form }: Ad) {
  // The positions must match those in `readPoint` of `describeAd`, which takes the map point from
  // the fifth item of the same list.
  const [isHidden, typed = '', building = ''] = listOf(form.values, 'address');
  // The no-break space keeps the building on the street's line. `trim` removes it too when either
  // part is empty, so with both empty the result is '' and `adPage` leaves out the exact point.
  return isHidden === '1' ? '' : `${sayStreet(call, typed)}\u00a0${building}`.trim();
}

/** An ad with everything that its page shows. */
export function adPage(call: Call, ad: Ad) {
  const { say, state, userId } = call;
  const random = seeded(ad.id + 9);
  const seller = state.accounts.get(ad.sellerId);
  // Undefined for a car still on its way: the page then has no `coordinates` or `viewport`, and
  // `place` is empty.
  const city = cities.find(({ id }) => id === ad.cityId);
  const place = placeOf(call, ad);
  const address = readAddress(call, ad);
  const lastMoved = day(call, movedUpOf(ad));
  // Compares written days, not times: an ad posted in the morning and renewed that evening gets no
  // "Renewed" line.
  const isMovedUp = lastMoved !== day(call, ad.created);
  // The start depends on the id, so that ads of one category don't all show the same six. Ad 13
  // skips three matches and takes up to six after them; with few matches the list can be empty,
  // which the banner checks for.
  const related = [...state.ads.values()]
    .filter((other) => other.id !== ad.id && !other.status && withChildren(ad.categoryId).includes(other.categoryId))
    .slice(ad.id % 5, (ad.id % 5) + 6);

  // The card must come first, as its `attr` is a joined string that the details replace. The
  // chance for `addr_radius` is drawn only for a made-up ad with an address, so the banner uses
  // the second draw there and the first elsewhere.
  return {
    ...adCard(call, ad),
    priceconv: currencies.flatMap((_, currency) =>
      ad.price && currency !== (ad.currency ?? 0) ? convert(ad.price, currency) : [],
    ),
    location: place,
    ...(address && {
      latitude: ad.latitude,
      longitude: ad.longitude,
      address: `${place}, ${address}`,
      addr_radius: ad.isMadeUp && random.chance(0.3) ? 0.4 : null,
    }),
    ...(city && {
      coordinates: [city.latitude, city.longitude],
      viewport: [
        [city.latitude - 0.02, city.longitude - 0.03],
        [city.latitude + 0.02, city.longitude + 0.03],
      ],
    }),
    attr: undefined,
    ...detailsOf(call, ad),
    body: say(ad.body),
    body_title: say(ad.body) && say(['Description', 'Описание', 'Նկարագրություն']),
    price_history: priceHistory(call, ad),
    footer: {
      data: [
        say([`Ad ${ad.id}`, `Объявление ${ad.id}`, `Հայտարարություն ${ad.id}`]),
        say([
          `Posted ${day(call, ad.created)}`,
          `Размещено ${day(call, ad.created)}`,
          `Տեղադրված է ${day(call, ad.created)}`,
        ]),
        ...(isMovedUp ? [say([`Renewed ${lastMoved}`, `Обновлено ${lastMoved}`, `Թարմացված է ${lastMoved}`])] : []),
      ],
    },
    ...(seller && {
      user: sellerOf(call, seller),
      callList: callList(call, seller, ad),
    }),
    // Undefined for the seller, who has a conversation with each buyer.
    conversation_sid:
      userId === ad.sellerId ? undefined : conversationsOf(call).find(({ adId }) => adId === ad.id)?.sid,
    // Only active ads can be promoted.
    ...(state.ads.has(ad.id) &&
      !ad.status && {
        services: {
          topText: say(['Make top', 'В топ', 'Դարձնել թոփ']),
          homeText: say(['Homepage', 'На главную', 'Գլխավոր էջ']),
          labelText: say(['Add label', 'Добавить метку', 'Ավելացնել պիտակ']),
        },
      }),
    ...describePromotions(ad),
    ...(random.chance(0.3) &&
      related.length > 0 && { banner: { type: 1, image: photo(call, `banner/${ad.id}`), post_id: related[0].id } }),
    related: {
      name: say(['Similar ads', 'Похожие объявления', 'Նմանատիպ հայտարարություններ']),
      galleryView: [61, 62, 70].includes(ad.categoryId) ? 0 : 1,
      data: related.map((other) => {
        // Related cards carry one picture under `photo`, which is '' for an ad without photos, so
        // the full list is dropped.
        const { thumb, photos: _, ...card } = adCard(call, other);
        return { ...card, photo: thumb };
      }),
    },
    noThumbUrl: photo(call, 'nothing/1'),
  };
}

/** The form for reporting an ad. The app doesn't show `your_comment`. */
export const reportForm = ({ say }: Call) => ({
  reason: {
    name: 'reason',
    type: 'radiogroup',
    label: say(['Reason', 'Причина', 'Պատճառ']),
    data: Object.fromEntries(
      (
        [
          ['The ad is out of date', 'Объявление неактуально', 'Հայտարարությունը հնացել է'],
          ['Wrong price or details', 'Неверная цена или описание', 'Սխալ գին կամ նկարագրություն'],
          ['It looks like a fraud', 'Похоже на мошенничество', 'Նման է խարդախության'],
          ['Forbidden goods', 'Запрещённый товар', 'Արգելված ապրանք'],
        ] satisfies Texts[]
      ).map((text, i) => [say(text), i + 1]),
    ),
  },
  comment: { name: 'comment', type: 'textarea', label: say(['Comment', 'Комментарий', 'Մեկնաբանություն']) },
  your_comment: { name: 'your_comment', type: 'textarea', label: '' },
});
