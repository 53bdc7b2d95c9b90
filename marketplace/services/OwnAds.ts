/*
 * Manages a person's own ads: the lists in My ads, moving an ad between active and inactive,
 * deleting, view charts and the owner's page. Active ads are in one map of the state and have no
 * list field, while those in the other lists are in a second map with the number of their list.
 * Deactivating and activating therefore move the ad between the maps and add or remove that field.
 */
import { adPage } from '../ads/adPage';
import { movedUpOf, termOf } from '../ads/adTerm';
import { deleteAd } from '../ads/findAd';
import { countOwnAds, findOwnAd, type ListName, lists, ownAdCard, ownAdsIn } from '../ads/ownAds';
import { hasPaidServices } from '../ads/promotion';
import { drawChart, visitsOf } from '../ads/visits';
import { categoryById } from '../catalogue/categories';
import { cities, regionOf } from '../catalogue/places';
import { type Call, number, page, type Service, text, type Texts } from '../common/call';
import type { Ad } from '../common/state';
import { filterAds } from '../search/filterAds';

/**
 * Refusals do not tell a missing ad from one in the wrong list: both get the first text.
 */
const words = {
  gone: ['There is no such ad', 'Такого объявления нет', 'Նման հայտարարություն չկա'],
  expired: [
    'The term of this ad has ended. Republish it.',
    'Срок объявления закончился. Опубликуйте его снова.',
    'Հայտարարության ժամկետը լրացել է։ Հրապարակեք այն նորից։',
  ],
} satisfies Record<string, Texts>;

const refuse = ({ say }: Call, why: Texts) => ({ ok: 0, message: say(why) });

/** Filters that only exist in My ads. */
const tests: Record<string, (ad: Ad) => boolean> = {
  // These keys are also the names of the query parameters, and a filter is on when its parameter
  // is "1". Several at once must all hold.
  rep: (ad) => termOf(ad).canRepublish,
  ren: (ad) => !termOf(ad).isRenewed,
  pa: hasPaidServices,
};

/** A list of My ads, searched and filtered, with the numbers of all lists. */
const list =
  (name: ListName): Service[string] =>
  (call) => {
    if (call.userId === undefined) return { logout: 1 };
    const all = ownAdsIn(call, name);
    // The three filters are taken out of the query, so that the general search gets only what is
    // left. They are applied to its results below.
    const { rep: _rep, ren: _ren, pa: _pa, ...search } = call.query;
    const asked = Object.keys(tests).filter((test) => text(call, test) === '1');
    const found = filterAds(call.state, search, all)
      .filter((ad) => asked.every((test) => tests[test](ad)))
      .sort((a, b) => movedUpOf(b) - movedUpOf(a));
    // Regions, like the categories below, come from the whole list and not from the results, so
    // choosing a filter does not take away the other choices. Ads without a city add no region.
    const regions = new Set(all.flatMap(({ cityId }) => (cityId ? regionOf(cityId) : [])));
    const shown = page(call, found);
    return {
      ...shown,
      list: shown.list.map((ad) => ownAdCard(call, ad)),
      categoryList: Object.fromEntries(
        all.map(({ categoryId }) => [call.say(categoryById.get(categoryId)?.title ?? ''), categoryId]),
      ),
      locationList: {
        0: [...regions].map(({ id, title }) => [call.say(title), id]),
        ...Object.fromEntries(
          [...regions].map(({ id }) => [
            id,
            cities.filter((city) => regionOf(city.id).id === id).map((city) => [call.say(city.title), city.id]),
          ]),
        ),
      },
      adCounts: countOwnAds(call),
    };
  };

export const OwnAds: Service = {
  getItems: list('active'),
  getInactiveItems: list('inactive'),
  getDraftItems: list('draft'),
  getPendingItems: list('pending'),
  getRejectedItems: list('rejected'),

  deactivateItem(call) {
    const ad = findOwnAd(call, number(call, 'id'));
    // A list field means that the ad is not active, so there is nothing to deactivate.
    if (!ad || 'list' in ad) return refuse(call, words.gone);
    call.state.ads.delete(ad.id);
    call.state.ownAds.set(ad.id, { ...ad, list: lists.inactive });
    return { ok: 1 };
  },

  activateItem(call) {
    const ad = findOwnAd(call, number(call, 'id'));
    if (!ad || !('list' in ad) || ad.list !== lists.inactive) return refuse(call, words.gone);
    // An ad whose term has ended can't return this way, or it would be active without a new term.
    if (termOf(ad).isExpired) return refuse(call, words.expired);
    // The field has to go, since its presence is what marks an ad as not active.
    const { list: _, ...active } = ad;
    call.state.ownAds.delete(ad.id);
    call.state.ads.set(ad.id, active);
    return { ok: 1 };
  },

  /** The app deletes rejected ads with the `mode` of those in moderation. */
  deleteItem(call) {
    const ad = findOwnAd(call, number(call, 'id'));
    const mode = number(call, 'mode');
    const from = mode === lists.pending ? lists.rejected : mode;
    // The ad must be in the list that the app names. Active ads have no list and are refused, so
    // they must be deactivated first.
    if (!ad || !('list' in ad) || ad.list !== from) return refuse(call, words.gone);
    deleteAd(call, ad.id);
    return { ok: 1 };
  },

  /** A chart of the ad's views. */
  getItemStats(call) {
    const ad = findOwnAd(call, number(call, 'id'));
    return ad ? drawChart(call, [visitsOf(call, 'views', ad)]) : { message: call.say(words.gone) };
  },
};

/** An ad's page, with the parts that only its owner sees. */
export function ownAdPage(call: Call, ad: Ad) {
  // Takes these fields from the card in the list, so that the page and the list agree on what the
  // owner can do.
  const { can_republish, can_renew, note, suggested_category_id, suggested_category_parent_id, category_change_note } =
    ownAdCard(call, ad);
  return {
    ...adPage(call, ad),
    mode: 'list' in ad ? ad.list : lists.active,
    can_republish,
    can_renew,
    note,
    suggested_category_id,
    suggested_category_parent_id,
    category_change_note,
  };
}

/** The part of the service Item that is about own ads. */
export const OwnItem: Service = {
  getMyInfo(call) {
    const ad = findOwnAd(call, number(call, 'id'));
    return ad ? ownAdPage(call, ad) : { message: call.say(words.gone) };
  },

  markEditedPostDeleted(call) {
    const ad = findOwnAd(call, number(call, 'id'));
    // Removes the edit and leaves the ad itself as it is.
    if (ad) delete ad.edit;
    return { ok: ad ? 1 : 0 };
  },
};
