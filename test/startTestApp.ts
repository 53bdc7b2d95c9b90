import { api } from '@/api/api';
import { settings } from '@/settings';
import { type AppStore, createStore } from '@/store/store';
import { type Marketplace, startMarketplace } from '../marketplace/server';

/**
 * The marketplace that the app under test talks to, and a store, both fresh for each test of the file.
 * `t` is a session of the marketplace's first account.
 */
export function startTestApp() {
  // The tests hold on to these two; what they consist of comes before each test.
  const market = {} as Marketplace;
  const store = {} as AppStore;

  beforeAll(async () => {
    Object.assign(market, await startMarketplace({ port: Number(new URL(settings.apiUrl).port) }));
  });
  beforeEach(() => {
    market.reset();
    market.state().sessions.set('t', 1);
    Object.assign(store, createStore());
  });
  afterEach(() => {
    store.dispatch(api.util.resetApiState());
  });
  afterAll(() => market.close());

  return { market, store };
}
