/*
 * Runs `useSearchResults` against a real store and a test server, and judges it by the requests
 * sent and by the search left in the store. A test puts a search into the store, opens the hook
 * under a route key and waits for the reply. The hook's focus is a prop, so one test can put
 * several screens behind each other. Store and server are shared by the whole file.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { createGate } from '../../../../test/createGate';
import { startTestApp } from '../../../../test/startTestApp';
import { changeSearchFilterValue, type FilterValues, resetSearchBar, showSearch } from '@/store/searchSlice';
import { userSetLanguage } from '@/store/userSlice';
import { useSearchResults } from './useSearchResults';

const { market, store } = startTestApp();
const asked = () => market.requests().map(({ query }) => query);
/**
 * Waits in real time, inside `act` so that state changes made by timers meanwhile are applied.
 */
const wait = (ms: number) => act(() => new Promise((done) => setTimeout(done, ms)));

const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
/**
 * A search without an owner is taken over by the focused screen, as when a new search is opened.
 */
const start = (filterValues: FilterValues, text = '') =>
  act(() => {
    store.dispatch(showSearch({ filterValues, searchAutocompleteValue: text, savedSearch: '', owner: null }));
  });

/**
 * `rerender(false)` puts the screen behind another, and `rerender(true)` brings it back.
 */
const open = (key: string) =>
  renderHook((isFocused: boolean) => useSearchResults(key, isFocused), { wrapper, initialProps: true });

async function openSearch(filterValues: FilterValues) {
  start(filterValues);
  const { result } = open('results');
  await waitFor(() => expect(result.current.isFetching).toBe(false));
  return result;
}

test('the map loads its visible part once it has stopped, and never twice for the same place', async () => {
  const results = await openSearch({ c: 20, viewType: 'map' });
  const { markers } = results.current;
  const region = (latitude: number) => ({ latitude, longitude: 44.5, latitudeDelta: 0.5, longitudeDelta: 1 });

  // The second move comes 300 ms after the first and starts the wait again, so after 600 ms there
  // is still only the first page's request. The region around 41 is never asked for.
  act(() => results.current.handleRegionChange(region(41)));
  await wait(300);
  act(() => results.current.handleRegionChange(region(40)));
  await wait(300);
  expect(asked()).toHaveLength(1);
  await waitFor(() => expect(asked().map(({ b }) => b)).toEqual([undefined, '39.75,44:40.25,45']));
  await waitFor(() => expect(results.current.isFetching).toBe(false));
  // New markers are added after the old ones, which keep their order.
  expect(results.current.markers.slice(0, markers.length)).toEqual(markers);

  act(() => results.current.handleRegionChange(region(40)));
  await wait(600);
  expect(asked()).toHaveLength(2);

  // A changed filter loads the first page without bounds, then the visible part of the map again.
  act(() => void store.dispatch(changeSearchFilterValue({ filterName: 'price1', filterValue: 5 })));
  await waitFor(() => expect(asked()).toHaveLength(4));
  expect(
    asked()
      .map(({ b }) => b)
      .slice(2),
  ).toEqual([undefined, '39.75,44:40.25,45']);
});

test('a change of language reloads the results', async () => {
  const results = await openSearch({ c: 12 });
  act(() => void store.dispatch(userSetLanguage('ru')));
  // Each pair is the language index and the page: the reload starts again at page 1.
  await waitFor(() =>
    expect(asked().map(({ lc, pg }) => [lc, pg])).toEqual([
      ['2', '1'],
      ['1', '1'],
    ]),
  );
  await waitFor(() => expect(results.current.isFetching).toBe(false));
});

// The first request asks for the map, and the reply has no `zoom`. The hook then rewrites the view
// in the store, which leads to the second request, for the gallery.
test('a search that has no map goes back to the gallery with one more request', async () => {
  const results = await openSearch({ c: 12, viewType: 'map' });
  await waitFor(() => expect(results.current.list).toHaveLength(20));
  expect(results.current.view).toBe('gallery');
  expect(store.getState().search.filterValues).toEqual({ c: 12, viewType: 'gallery', __lastViewType: 'map' });
  expect(asked()).toHaveLength(2);
});

test('a later reply without a map leads back to the gallery, too', async () => {
  const results = await openSearch({ c: 20, viewType: 'map' });
  // Has to be planned before the move that triggers the request. The options of a reply for a part
  // of the map replace the earlier ones, so one reply without `zoom` is enough to end the map.
  market.plan({ method: 'Category/getSectionItems', times: 1, merge: { options: { mapView: 1 } } });
  act(() => results.current.handleRegionChange({ latitude: 41, longitude: 44.5, latitudeDelta: 1, longitudeDelta: 1 }));
  await waitFor(() => expect(results.current.view).toBe('gallery'));
  await waitFor(() => expect(results.current.isFetching).toBe(false));
});

test('a reset keeps text and category, and sends one request', async () => {
  const results = await openSearch({ q: 'tavra', price1: '1' });
  act(() => results.current.resetFilters());
  await waitFor(() => expect(results.current.isFetching).toBe(false));
  // One request for the opening and one for the reset. Clearing the filters one at a time would
  // send more.
  expect(asked()).toHaveLength(2);
  expect(asked()[1]).toMatchObject({ q: 'tavra', c: '-1' });
  expect(asked()[1]).not.toHaveProperty('price1');
  expect(store.getState().search.savedSearch).toMatchObject({ title: 'tavra' });
});

test('results behind another screen keep their search, and restore it on return', async () => {
  const current = () => store.getState().search;
  const sofas = { filterValues: { q: 'sofa' }, searchAutocompleteValue: 'sofa', savedSearch: { title: 'sofa' } };
  const cars = { filterValues: { c: 12 }, searchAutocompleteValue: '', savedSearch: { title: 'Cars' } };

  // Set here so that the switch to 'ru' further down is a real change, whatever language was set
  // before.
  store.dispatch(userSetLanguage('en'));
  start({ q: 'sofa' }, 'sofa');
  const home = open('home');
  // `start` leaves `savedSearch` empty, so this waits until the hook has filled in the title.
  await waitFor(() => expect(current()).toMatchObject(sofas));
  home.rerender(false);

  // The reply for the cars comes after people have returned to the sofa search.
  const { open: reply, opened } = createGate();
  // Holds back the reply for the cars until `reply()` is called below.
  market.plan({ method: 'Category/getSectionItems', times: 1, until: opened });
  start({ c: 12 });
  const saved = open('saved');
  await waitFor(() => expect(asked()).toHaveLength(2));
  // The old screen loses focus before the other gains it. With both focused, each would claim the
  // store's search in turn.
  saved.rerender(false);
  home.rerender(true);
  reply();
  await waitFor(() => expect(saved.result.current.isFetching).toBe(false));
  // The late reply belongs to the screen behind and must not touch the search in front.
  expect(current()).toMatchObject(sofas);

  home.unmount();
  act(() => void store.dispatch(resetSearchBar()));
  // The cars come back although the store's search was reset meanwhile, and no new request is
  // needed as their results are still there.
  saved.rerender(true);
  expect(current()).toMatchObject(cars);
  expect(asked()).toHaveLength(2);

  // A new language reloads only the results in front, and others when people return to them.
  saved.rerender(false);
  start({ q: 'lamp' });
  const next = open('next');
  await waitFor(() => expect(next.result.current.isFetching).toBe(false));
  act(() => void store.dispatch(userSetLanguage('ru')));
  await waitFor(() => expect(next.result.current.isFetching).toBe(false));
  // Sofa, cars, lamp, and lamp again in the new language. The cars behind haven't been reloaded
  // yet.
  expect(asked()).toHaveLength(4);
  next.rerender(false);
  saved.rerender(true);
  await waitFor(() => expect(asked().at(-1)).toMatchObject({ c: '12', lc: '1' }));
});
