/*
 * Answers the app's first request with what its homepage needs: the category tree, stories,
 * shortcuts and sections of ads, plus personal counts for those signed in. Ads are filtered and
 * sorted once, and the sections then take theirs from that list. Paid homepage placement runs
 * through all of it: it lets ads in without a photo, moves them to the front and can add whole
 * sections.
 */
import { adCard } from '../ads/cards';
import { countOwnAds } from '../ads/ownAds';
import { findPromotion, withPromotion } from '../ads/promotion';
import { categories, type Category, withChildren } from '../catalogue/categories';
import type { Service } from '../common/call';
import type { Ad } from '../common/state';
import { photo } from '../common/written';
import { countUnread } from '../people/conversations';
import { businessesIn, pictureOf } from '../people/userCard';
import { sortAds } from '../search/filterAds';
import { announcementById, announcementsAt } from './announcements';
import { savedItems } from './Saved';

/**
 * A placement is looked up among the ad's promotions; no separate list of placed ads is kept here.
 */
const isPlaced = (ad: Ad) => !!findPromotion(ad, 'homepage');

export const App: Service = {
  init(call) {
    const { say, state, userId, origin } = call;
    // Stays undefined for guests and for ended sessions, which get the same page without the
    // personal fields.
    const me = userId === undefined ? undefined : state.accounts.get(userId);
    // Ads with a status are left out, even placed ones. Ads without photos are left out unless
    // they are placed.
    const ads = sortAds([...state.ads.values()].filter((ad) => !ad.status && (ad.photos.length || isPlaced(ad))));
    /** The ads of a category; those placed on the homepage come first. */
    const ofCategory = (id: number) => {
      // Ads belong to subcategories too, so a section for 10 also has to look for the ids below
      // it.
      const ids = withChildren(id);
      const found = ads.filter(({ categoryId }) => ids.includes(categoryId));
      // A set keeps the first position of each ad: with A, B, C found and B placed, the list is B,
      // A, C and B isn't repeated.
      return [...new Set([...withPromotion(found, 'homepage'), ...found])];
    };

    // Maps the id of a parent to its children. Key 0 holds the top level, and the row added after
    // the loop relies on at least one category with parent 0.
    const tree: Record<string, object[]> = {};
    // Gives `undefined` for a category without such rows, and the key then disappears from the
    // JSON.
    const kinds = (rows: Category['adTypes']) => rows?.map((row) => ({ id: row.id, title: say(row.title) }));
    for (const { id, parent, title, icon, adTypes, subTypes } of categories) {
      (tree[parent] ??= []).push({
        id,
        title: say(title),
        ...(icon && { svgIcon: `${origin}/icons/${icon}.svg`, svgIconDarkMode: `${origin}/icons/${icon}.svg?dark` }),
        ...((adTypes || subTypes) && { params: { ad_type: kinds(adTypes), sub_type_id: kinds(subTypes) } }),
      });
    }

    // Not a category: this row opens the business directory.
    tree[0].push({
      id: 'bp',
      title: say(['Business pages', 'Бизнес-страницы', 'Բիզնես էջեր']),
      svgIcon: `${origin}/icons/business.svg`,
      svgIconDarkMode: `${origin}/icons/business.svg?dark`,
    });

    // `count` limits ordinary ads but not placed ones. With a count of 6, two placed ads leave
    // room for four others, while eight placed ads are all shown. This works only because
    // `ofCategory` puts the placed ones first.
    const section = (id: number, big = 0, count = 6) => ({
      title: say(categories.find((category) => category.id === id)?.title ?? ''),
      key: `c${id}`,
      id,
      type: 'ads',
      big,
      data: ofCategory(id)
        .filter((ad, i) => i < count || isPlaced(ad))
        .map((ad) => adCard(call, ad)),
    });

    // The sections from 10 to 50 are there even when empty, whereas 60, 70 and 80 appear only
    // while one of their ads is placed. Businesses are shown until their `homepageUntil` has
    // passed; one without it counts as 0 and is left out. For guests, spreading the undefined `me`
    // adds nothing, so the personal fields are missing rather than empty.
    return {
      categories: tree,
      stories: [
        {
          id: 1,
          type: '0',
          title: say(['How to sell faster', 'Как продать быстрее', 'Ինչպես արագ վաճառել']),
          bgcolor: 'E1EFFF',
          color: '131315',
          bgimg: photo(call, 'phone/story'),
        },
        {
          id: 2,
          type: '1',
          title: say(['Cars under 5 million', 'Авто до 5 миллионов', 'Ավտո մինչև 5 միլիոն']),
          bgcolor: 'FFE5E6',
          color: '131315',
          bgimg: photo(call, 'car/story'),
          url: '/cars/12?price2=5000000',
        },
        {
          id: 3,
          type: '0',
          title: say(['Buying a home', 'Покупка жилья', 'Բնակարանի գնում']),
          bgcolor: 'E8FCF0',
          color: '131315',
          bgimg: photo(call, 'house/story'),
        },
        {
          id: 4,
          type: '0',
          title: say(['New on Kelvo', 'Новое на Kelvo', 'Նորույթներ Kelvo-ում']),
          bgcolor: 'F0ECFF',
          color: '131315',
          bgimg: photo(call, 'furniture/story'),
        },
      ],
      strip: [
        {
          type: 'catnav',
          id: 12,
          title: say(['Cars', 'Авто', 'Ավտո']),
          svgIcon: `${origin}/icons/vehicles.svg`,
          svgIconDarkMode: `${origin}/icons/vehicles.svg?dark`,
        },
        {
          type: 'catnav',
          id: 20,
          title: say(['Real estate', 'Недвижимость', 'Անշարժ գույք']),
          svgIcon: `${origin}/icons/realty.svg`,
          svgIconDarkMode: `${origin}/icons/realty.svg?dark`,
        },
        { type: 'catfilter', id: 31, title: say(['Phones', 'Телефоны', 'Հեռախոսներ']) },
        { type: 'q', id: 'Pixa', title: 'Pixa', color: '#FFFFFF', bgcolor: '#744BF0' },
        { type: 'story', id: 1, title: say(['Selling tips', 'Советы продавцам', 'Խորհուրդներ']) },
      ],
      featured: [
        {
          title: say(['Business pages', 'Бизнес-страницы', 'Բիզնես էջեր']),
          key: 'bp',
          id: 'bp',
          type: 'bp',
          data: businessesIn(state)
            .filter(({ homepageUntil = 0 }) => homepageUntil > Date.now())
            .map((person) => ({
              id: person.id,
              thumb: pictureOf(call, person),
              user: { title: say(person.name), isBusinessUser: true },
            })),
        },
        section(10),
        section(20, 1, 3),
        section(30),
        section(40, 0, 5),
        section(50, 0, 4),
        ...[60, 70, 80].filter((id) => ofCategory(id).some(isPlaced)).map((id) => section(id, 0, 4)),
      ],
      unreadMessages: countUnread(call),
      featureAnnouncments: {},
      fb_login: 1,
      google_login: 1,
      apple_login: 1,
      imID_login: 1,
      postArmenianOnly: false,
      ...(me && {
        userVerified: me.isVerified,
        userVerifiedToAddPost: me.contacts.some(({ type }) => type === 0),
        adCounts: countOwnAds(call),
        extra: { savedItems: savedItems(call, me) },
      }),
    };
  },

  getFeatureAnnouncements: announcementsAt,
  getFeatureAnnouncementsByGroupId: announcementById,
};

/**
 * Clicks are acknowledged but change nothing in the state. Tests can still find them among the
 * requests that the server records.
 */
export const Analytics: Service = {
  pushNotificationClicked: () => ({ ok: 1 }),
};
