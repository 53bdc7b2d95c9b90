/*
 * Answers a search within a category, or across all of them, with the ads, the filter form, the
 * chips and the view options. The ads are searched and sorted once, then shaped for a map, a
 * gallery or a list with sections. The search is also stored in `state.searches` under the id sent
 * to the app. Promoted ads are taken out before paging, so that they don't appear a second time
 * among the regular ones.
 */
import type { MapMarkerData } from '@/api/endpoints/SectionItemsReply';
import { adCard } from '../ads/cards';
import { highlightOf, withPromotion } from '../ads/promotion';
import { categoryById, type Category as CategoryRow } from '../catalogue/categories';
import { type Call, number, page, type Service, text } from '../common/call';
import type { Ad } from '../common/state';
import { shortMoney } from '../common/written';
import { describeSearch } from '../search/describeSearch';
import { searchAds, sortAds } from '../search/filterAds';
import { filterForm } from '../search/filterForms';
import { searchChips } from '../search/searchChips';

/** The top categories whose ads can be shown on a map. */
const mapped = [20, 60, 70];
const yerevan = { latitude: 40.1776, longitude: 44.5126 };
/**
 * Limits the markers, not the ads: one marker can stand for several.
 */
const MARKERS = 60;

/**
 * Returns undefined if there is no category, which `optionsOf` turns into 0, a value that matches
 * none of its special cases.
 */
const topOf = (category?: CategoryRow): CategoryRow | undefined =>
  category?.parent ? topOf(categoryById.get(category.parent)) : category;

function optionsOf(call: Call, category?: CategoryRow) {
  const top = topOf(category)?.id ?? 0;
  const hasMap = mapped.includes(top);
  return {
    // For services the app chooses the view.
    ...(top !== 70 && { initialView: top === 60 ? 'list' : 'gallery' }),
    mapView: hasMap ? 1 : 0,
    zoom: hasMap ? 0.12 : 0,
    center: yerevan,
    noThumbUrl: `${call.origin}/img/nopic.png`,
    needsPhotos: top === 60 ? 0 : 1,
    categoryTitle: category && call.say(category.title),
  };
}

/** The lowest price among some ads, in its own currency. */
function shortPrice({ say }: Call, ads: Ad[]) {
  // Ads without a price are dropped first, since a 0 would otherwise sort to the front.
  const [cheapest] = ads.filter(({ price }) => price).sort((a, b) => a.price - b.price);
  return cheapest ? shortMoney(cheapest.price, cheapest.currency) : say(['No price', 'Без цены', 'Առանց գնի']);
}

/** Ads that are close together share a marker, which shows the lowest price. */
function markersOf(call: Call, ads: Ad[]): MapMarkerData[] {
  const spots = new Map<string, Ad[]>();
  const at = ({ latitude = 0, longitude = 0 }: Ad) => ({ latitude, longitude });
  // Ads without a city get no marker, though they still count in the reply's total.
  for (const ad of ads.filter(({ cityId }) => cityId)) {
    // Rounds to steps of 0.005 degrees: 40.1776 and 44.5126 give the key "40.180,44.515". The
    // marker itself sits at the exact position of the group's first ad.
    const spot = Object.values(at(ad))
      .map((degrees) => (Math.round(degrees * 200) / 200).toFixed(3))
      .join();
    spots.set(spot, [...(spots.get(spot) ?? []), ad]);
  }
  return [...spots.values()].slice(0, MARKERS).map((group) => ({
    ...at(group[0]),
    label: shortPrice(call, group),
    count: group.length,
    highlight: group.some(highlightOf) ? 1 : 0,
    data: group.map((ad) => adCard(call, ad)),
  }));
}

export const Category: Service = {
  getSectionItems(call) {
    const { say, state, query } = call;
    // -1 means that no category was asked for, which is valid. An id that isn't found gets an
    // error below, but still with options and filters.
    const id = number(call, 'c') || -1;
    const category = categoryById.get(id);
    const options = optionsOf(call, category);
    const about = { options, strip: searchChips(call, category), filters: filterForm(call, category) };
    if (id !== -1 && !category) {
      return {
        ...about,
        list: [],
        count: 0,
        error_msg: say(['No such category', 'Нет такой категории', 'Նման բաժին չկա']),
      };
    }

    const ads = sortAds(searchAds(state, query), query.srt);
    const savedSearch = describeSearch(call, query);
    state.searches.set(String(savedSearch.id), query);
    const reply = { ...about, savedSearch };
    const view = text(call, 'viewType') || options.initialView;
    if (view === 'map') return { ...reply, list: markersOf(call, ads), count: ads.length, isLastPage: 1 };

    // At least one ad isn't in `top`: with an empty list, the app says that nothing was found.
    const top = withPromotion(ads, 'top').slice(0, Math.min(4, ads.length - 1));
    // Pages are cut from the ads that remain without `top`, while `count` below is set back to the
    // number of all ads found.
    const rest = page(
      call,
      ads.filter((ad) => !top.includes(ad)),
    );
    const cards = (rows: Ad[]) => rows.map((ad) => adCard(call, ad));
    const found = { ...reply, ...rest, count: ads.length };
    if (view === 'gallery') return { ...found, list: cards(rest.list), ...(top.length && { top: cards(top) }) };

    // The list shows the promoted section on the first page alone, and a missing `pg` counts as
    // page 1. Without that section, the regular ads need no title either.
    const isFirst = (number(call, 'pg') || 1) === 1;
    const titled = isFirst && top.length > 0;
    const sections = [
      {
        key: 'top',
        title: say(['Top Ads', 'Топ-объявления', 'Թոփ հայտարարություններ']),
        highlight: 1,
        data: titled ? cards(top) : [],
      },
      {
        key: `page${text(call, 'pg')}`,
        ...(titled && { title: say(['Regular Ads', 'Обычные объявления', 'Սովորական հայտարարություններ']) }),
        data: cards(rest.list),
      },
    ];
    // Drops sections without ads, such as the promoted one on later pages.
    return { ...found, list: sections.filter(({ data }) => data.length) };
  },
};
