/*
 * Starts the whole app against a local marketplace server and walks through the screens in one
 * long run, as the account with id 3. For each screen it opens the route, then polls the rendered
 * tree until the expected text shows, an error is logged or time runs out. The app stays mounted
 * throughout, so the order of the screens matters.
 */
import { act, create, type ReactTestRendererNode } from 'react-test-renderer';
import type { RouteName } from '@/routing/routeParams';
import config from '../../app.config';
import { startMarketplace } from '../../marketplace/server';

/** In ms: each screen is compiled when it first opens. */
const PATIENCE = 60_000;

const pause = () => new Promise((resolve) => setTimeout(resolve, 50));

/**
 * Flattens the tree into its strings. A text matches only if it equals one whole string, not part
 * of one.
 */
const readTexts = (node: ReactTestRendererNode | ReactTestRendererNode[] | null): string[] =>
  typeof node === 'string' ? [node] : (Array.isArray(node) ? node : (node?.children ?? [])).flatMap(readTexts);

test('a business opens the main screens of each area', async () => {
  // Keeps errors out of the output and records them, so that the loop below can fail on them.
  const logError = jest.spyOn(console, 'error').mockImplementation(() => {});
  const market = await startMarketplace();
  const { ads, conversations, sessions } = market.state();
  // Ties the token `t`, which the app's mocked storage holds, to account 3, so requests count as
  // that seller's.
  sessions.set('t', 3);
  const own = [...ads.values()].find(({ sellerId }) => sellerId === 3);
  const conversation = conversations.find(({ between }) => between.includes(3));

  /** Each screen, with a text that none of the earlier ones has. */
  const screens: [RouteName, string, object?][] = [
    ['HomeScreen', 'How to sell faster'],
    ['ItemsListScreen', 'Top Ads'],
    ['ItemsListFilters', 'From verified users', { filterParams: { c: 12 } }],
    ['ItemViewScreen', 'Report This Ad', { id: 1000 }],
    ['SavedItemsScreen', "You Don't Have Favorite Ads"],
    ['ItemAddScreen', 'Up to 12 photos', { categoryId: 12, adType: 1 }],
    ['MessagesListScreen', 'Ani Sargsyan'],
    ['MessageViewScreen', 'Здравствуйте, торг возможен?', { message: { sid: conversation?.sid } }],
    ['MyActiveItemsScreen', 'Promote'],
    ['PromotionScreen', 'Choose service', { item: own }],
    ['MyActiveBundlesScreen', 'New Bundle'],
    ['AccountScreen', 'Wallet Number'],
    ['UserSettingsScreen', 'Let buyers call me', { id: 3 }],
    ['UserWalletScreen', 'Pay with Idram payment system'],
    ['UserBusinessPageScreen', 'Tell what you sell and why people come back.'],
    ['UserBusinessStatsScreen', 'Followers'],
    ['UserInfoScreen', 'Member since 2015', { id: 3, user: { id: 3 } }],
    ['MyReceivedReviewsScreen', 'The deal went through'],
    ['HelpIndexScreen', 'Safe deals'],
    ['LoginScreen', 'Forgot password?'],
  ];

  // Mocked before the import, since the app reads its settings when it starts.
  jest.doMock('@/settings', () => ({ settings: { ...config.extra?.settings, apiUrl: `${market.url}api/` } }));
  const { App } = await import('@/app/App');
  const { navigationRef } = await import('@/routing/navigationRef');
  const { openRoute } = await import('@/routing/openRoute');
  const app = create(<App />);

  for (const [name, text, params] of screens) {
    // Until navigation is ready nothing is opened, so the first screen can also be the one the app
    // starts on.
    if (navigationRef.isReady()) openRoute(navigationRef, name, params as never);
    const isShown = () => readTexts(app.toJSON()).includes(text);
    // This is the mock's live array: errors logged during the wait show up in it and end the loop
    // early.
    const errors = logError.mock.calls;
    const limit = Date.now() + PATIENCE;
    while (!isShown() && !errors.length && Date.now() < limit) await pause();
    // The name is compared too, so that a failure tells which screen it was.
    expect([name, errors, isShown()]).toEqual([name, [], true]);
  }

  await act(async () => app.unmount());
}, 600_000);
