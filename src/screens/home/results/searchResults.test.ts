/*
 * Tests the pure functions that build requests and fold replies into the results, without a store
 * or a server. The helpers follow the order that the code needs: an `ask…` function returns new
 * results together with a request, and `applyReply` accepts a reply only with that same request
 * object. Replies can therefore be applied late, out of order or several times to the same
 * results.
 */
import type { SectionItemsReply } from '@/api/endpoints/SectionItemsReply';
import type { FilterValues } from '@/store/searchSlice';
import { getBounds, getFilterParams } from '@/store/filterParams';
import {
  applyReply,
  askBounds,
  askFirstPage,
  askNextPage,
  isLoadingMore,
  noResults,
  type SearchResults,
} from './searchResults';

// Pairs of label and id shrink to the id, and several are joined by commas: `bid` becomes `5,7`.
// Plain values such as the years are joined as they are, and a pair without an id, such as 'Any',
// is left out. Without a category `c` is -1.
test.each<[FilterValues | null, number, object]>([
  [null, 1, { c: -1, pg: 1 }],
  [
    {
      c: ['Cars', '12'],
      _brand: [3, 7],
      bid: [
        ['BMW', 5],
        ['Audi', 7],
      ],
      n: ['Yerevan', 1],
      viewType: 'list',
    },
    2,
    { c: '12', _brand: '3,7', bid: '5,7', n: 1, viewType: 'list', pg: 2 },
  ],
  [
    {
      c: ['Cars', 12, 'Vehicles'],
      year: ['2020', '2021'],
      cc_bid: [
        ['Any', undefined],
        ['A', 1],
      ],
    },
    1,
    { c: 12, pg: 1, year: '2020,2021', cc_bid: '1' },
  ],
  [
    {
      c: '-1',
      n: [
        ['Kentron', 101],
        ['Arabkir', 102],
      ],
    },
    1,
    { c: '-1', pg: 1, n: '101,102' },
  ],
])('the request for %j, page %i, is %j', (filterValues, page, params) =>
  expect(getFilterParams(filterValues, page)).toEqual(params),
);

// Half of each delta lies on either side of the centre: 40 ± 0.25 and 44.5 ± 0.5. The lower corner
// comes first, latitude before longitude.
test('a region of the map becomes its corners', () =>
  expect(getBounds({ latitude: 40, longitude: 44.5, latitudeDelta: 0.5, longitudeDelta: 1 })).toBe(
    '39.75,44:40.25,45',
  ));

/**
 * The view matters here: `applyReply` fills `seen` from a first page only for the gallery, and the
 * tests for repeated ads need it.
 */
const gallery: FilterValues = { viewType: 'gallery' };
/**
 * The count isn't 0, so a first page with ads leaves `hasMore` true and the next page can be asked
 * for.
 */
const ads = (...ids: number[]): SectionItemsReply => ({ count: 99, list: ids.map((id) => ({ id })) });
const ids = ({ list }: SearchResults) => list.map((entry) => ('id' in entry ? entry.id : undefined));

/** Results of a search whose first page has arrived. */
function search(filterValues: FilterValues, reply: SectionItemsReply) {
  const [asked, request] = askFirstPage(noResults, filterValues);
  return applyReply(asked, request, reply);
}

function askMore(results: SearchResults, filterValues = gallery) {
  const asked = askNextPage(results, filterValues);
  if (!asked) throw new Error('There is no next page to ask for');
  return asked;
}

test('later pages add only new ads, also after a refresh', () => {
  const [asked, second] = askMore(search(gallery, ads(1, 2)));
  const both = applyReply(asked, second, ads(2, 3));
  expect(ids(both)).toEqual([1, 2, 3]);

  // The refresh starts `seen` anew with 1 and 2. Had it kept 3 from before, ad 3 would be missing
  // from the refreshed list.
  const [refreshing, again] = askFirstPage(both, gallery, true);
  const [next, third] = askMore(applyReply(refreshing, again, ads(1, 2)));
  expect(ids(applyReply(next, third, ads(2, 3)))).toEqual([1, 2, 3]);
});

test('late replies to an earlier search, or to a page requested before a refresh, change nothing', () => {
  const [asked, second] = askMore(search(gallery, ads(1)));
  // A first page drops the waiting page 2 from `pending`, so the list no longer counts as loading
  // more.
  const [refreshed] = askFirstPage(asked, gallery);
  expect(isLoadingMore(refreshed)).toBe(false);
  // `toBe` demands the same object, which shows that an outdated reply causes no redraw.
  expect(applyReply(refreshed, second, ads(9))).toBe(refreshed);

  const fastSearch: FilterValues = { q: 'fast', viewType: 'gallery' };
  const [slow, slowRequest] = askFirstPage(noResults, { q: 'slow' });
  const [fast, fastRequest] = askFirstPage(slow, fastSearch);
  const results = applyReply(fast, fastRequest, ads(7));
  expect(applyReply(results, slowRequest, ads(1))).toBe(results);
  // The next page follows the search that was answered last, not the slow one.
  expect(askMore(results, fastSearch)[1]).toMatchObject({ filterValues: fastSearch, page: 2 });
});

test('an empty, bodiless or failed later page keeps the results; after a failure page 2 is requested again', () => {
  const [asked, second] = askMore(search(gallery, ads(1)));
  // The three replies in this test all start from `asked`, which works because `applyReply`
  // doesn't change its arguments. Here `hasMore` becomes false, while `isEmpty` still describes
  // the first page.
  const ended = applyReply(asked, second, { count: 0, list: [] });
  expect(ended).toMatchObject({ list: [{ id: 1 }], isEmpty: false });
  expect(askNextPage(ended, gallery)).toBeUndefined();
  // Null means a reply without a body, which counts as a failure only for a first page.
  expect(applyReply(asked, second, null)).toMatchObject({ list: [{ id: 1 }], hasFailed: false });

  const failed = applyReply(asked, second, undefined);
  expect(failed.hasFailed).toBe(true);
  // The failure left `page` at 1, and the retried first page sets it to 1 again, so the next one
  // is 1 + 1 = 2.
  const [retried, first] = askFirstPage(failed, gallery);
  expect(askMore(applyReply(retried, first, ads(1)))[1].page).toBe(2);
});

test('a new search replaces the markers, a move of the map adds some; those without coordinates are left out', () => {
  const flats: FilterValues = { q: 'flat' };
  // The coordinates are a string and a number on purpose, as both forms must pass. All spots share
  // them, so only the label tells their keys apart.
  const spot = (label: string) => ({ latitude: '40.1776', longitude: 44.5126, label });
  // The search names no view, so `initialView` is what makes this reply one for the map.
  const map: SectionItemsReply = { count: 1, list: [spot('120')], options: { initialView: 'map' } };
  const [asked, first] = askFirstPage(noResults, flats);
  const [moving, moved] = askBounds(asked, flats, '1,2:3,4');
  // The reply for the moved map arrives before the first page. The first page then replaces the
  // markers, so '90' is gone.
  const early = applyReply(moving, moved, { count: 1, list: [spot('90')] });
  const shown = applyReply(early, first, map);
  expect(shown.markers).toEqual([spot('120')]);

  const [movingOn, movedOn] = askBounds(shown, flats, '5,6:7,8');
  // '120' is already shown and isn't added twice, '90' is new, and '70' is dropped because its
  // empty latitude becomes 0.
  const found = [spot('120'), spot('90'), { ...spot('70'), latitude: '' }];
  expect(applyReply(movingOn, movedOn, { count: 3, list: found }).markers).toEqual([spot('120'), spot('90')]);
  expect(search({ viewType: 'map' }, { count: 0, list: [] }).markers).toEqual([]);
});
