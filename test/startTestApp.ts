import { api } from '@/api/api';
import { settings } from '@/settings';
import { type AppStore, createStore } from '@/store/store';
import { type Marketplace, startMarketplace } from '../marketplace/server';

/**
 * Starts a marketplace for the tests of a file, and resets it and the store before each. The session token `t` belongs
 * to the marketplace's first account.
 */
export function startTestApp() {
  // Tests keep references to these two objects; their content is replaced before each test.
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
