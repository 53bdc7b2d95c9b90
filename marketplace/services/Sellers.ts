import { findOption, optionsIn } from '../ads/adFields';
import { callList } from '../ads/callList';
import { adCard, adsOf, countAds } from '../ads/cards';
import { countVisit } from '../ads/visits';
import { findHouse } from '../catalogue/addresses';
import { categoryById } from '../catalogue/categories';
import { type Call, number, page, type Service, type Texts } from '../common/call';
import type { Account, Ad, Hours, Shop } from '../common/state';
import { inArmenia, now } from '../common/time';
import { photo } from '../common/written';
import { conversationsOf } from '../people/conversations';
import { findPerson } from '../people/findPerson';
import { followersOf, sellerOf } from '../people/userCard';
import { filterAds, sortAds } from '../search/filterAds';
import { filterForm, orderOf } from '../search/filterForms';
import { forgetNewAds } from './Saved';

const texts = {
  noSuchUser: ['There is no such user', 'Такого пользователя нет', 'Նման օգտատեր չկա'],
  nothingFound: ['Nothing was found', 'Ничего не найдено', 'Ոչինչ չի գտնվել'],
  closed: ['Closed', 'Закрыто', 'Փակ է'],
} satisfies Record<string, Texts>;

export const days: Texts[] = [
  ['Monday', 'Понедельник', 'Երկուշաբթի'],
  ['Tuesday', 'Вторник', 'Երեքշաբթի'],
  ['Wednesday', 'Среда', 'Չորեքշաբթի'],
  ['Thursday', 'Четверг', 'Հինգշաբթի'],
  ['Friday', 'Пятница', 'Ուրբաթ'],
  ['Saturday', 'Суббота', 'Շաբաթ'],
  ['Sunday', 'Воскресенье', 'Կիրակի'],
];

/** The opening and the closing time of a day; "Closed" and an empty string for a closed day. */
const hoursOf = ({ say }: Call, hours: Shop['hours'], day: number): Hours => hours?.[day] ?? [say(texts.closed), ''];

/** The categories of the seller's ads, with the number of ads in the title: "Cars (12)". */
function categoriesOf({ say }: Call, ads: Ad[]) {
  const ids = [...new Set(ads.map(({ categoryId }) => categoryId))];
  return ids.map((id) => ({
    id,
    title: `${say(categoryById.get(id)?.title ?? '')} (${ads.filter(({ categoryId }) => categoryId === id).length})`,
  }));
}

function userOf(call: Call, seller: Account, ads: Ad[]) {
  const { say } = call;
  const { shop } = seller;
  const { address = '', hours, description, news } = shop;
  const house = findHouse(say(address));
  const followers = followersOf(call, seller);
  return {
    ...sellerOf(call, seller),
    display_type: shop.isGrid ? 1 : 0,
    status: seller.accountType,
    num_ads: countAds(call, ads),
    num_followers: say([
      `${followers} ${followers === 1 ? 'follower' : 'followers'}`,
      `${followers} подписч.`,
      `${followers} հետևորդ`,
    ]),
    show_search: 1,
    show_filters: 1,
    show_msg: 1,
    callList: callList(call, seller)?.map(({ text: contact }) => contact),
    ...(shop.banner && { banner_img: photo(call, shop.banner) }),
    ...(address && { address: say(address), latitude: house?.latitude, longitude: house?.longitude }),
    // Without this text, the app's header has no room for the opening hours, which load later.
    ...(hours && { working_hours: hoursOf(call, hours, getNow().today).filter(Boolean).join(' – ') }),
    ...(description && { description: say(description) }),
    ...(news && { news: say(news) }),
  };
}

/** The seller with a page of ads. After a sign-in, the app sends `cname` instead of `id`. */
function getInfo(call: Call) {
  const { say, state, query, userId } = call;
  const seller = findPerson(call, query.id || query.cname);
  if (!seller) return { list: [], isLastPage: 1, message: say(texts.noSuchUser) };
  // The app sends this once for each visit of the page.
  if (query.reset_saved_info) {
    forgetNewAds(call, seller.id);
    if (seller.id !== userId) countVisit(call, 'page', seller.id);
  }

  const category = categoryById.get(number(call, 'c'));
  const order = orderOf(category);
  const ads = adsOf(call, seller.id);
  // An order left over from another category is ignored.
  const found = page(call, sortAds(filterAds(state, query, ads), findOption(order.options, query.srt)?.id));
  const conversation =
    userId === seller.id ? undefined : conversationsOf(call).findLast(({ between }) => between.includes(seller.id));
  return {
    ...found,
    list: found.list.map((ad) => adCard(call, ad)),
    ...(seller.shop.hasOpenEnd && found.list.length && { isLastPage: 0 }),
    message: found.count ? '' : say(texts.nothingFound),
    user: userOf(call, seller, ads),
    options: { noThumbUrl: photo(call, 'nothing/1') },
    filters: { filters: filterForm(call, category), options: {} },
    order: { title: say(order.label), data: optionsIn(call, order.options), value: 3 },
    categoryList: categoriesOf(call, ads),
    ...(conversation && { conversation_sid: conversation.sid }),
  };
}

/** If the closing time isn't after the opening time, the hours last past midnight, into the next day. */
function isOpen(hours: Shop['hours'] = [], { today, time }: ReturnType<typeof getNow>) {
  const [from, to] = hours[today] ?? [];
  const [lastFrom, lastTo] = hours[(today + 6) % 7] ?? [];
  if (lastFrom && lastTo && lastTo <= lastFrom && time < lastTo) return true;
  return !!from && !!to && time >= from && (time < to || to <= from);
}

/** The day of the week from Monday, and the time of day, in Armenia. */
function getNow() {
  const clock = new Date(inArmenia(now()) * 1000);
  return { today: (clock.getUTCDay() + 6) % 7, time: clock.toISOString().slice(11, 16) };
}

export const Sellers: Service = {
  getInfo,
  getInfoByCname: getInfo,

  getBusinessHours(call) {
    const { hours, hoursNote } = findPerson(call, call.query.id)?.shop ?? {};
    if (!hours) return { is_open: 0, list: [] };
    const current = getNow();
    return {
      is_open: isOpen(hours, current) ? 1 : 0,
      list: days.map((day, i) => {
        const [opens, closes] = hoursOf(call, hours, i);
        return { day: call.say(day), from: opens, to: closes, today: i === current.today ? 1 : 0 };
      }),
      ...(hoursNote && { message: call.say(hoursNote) }),
    };
  },
};
