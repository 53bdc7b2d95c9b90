/*
 * Checks which screens a tapped notification opens, when it opens them and what it reports.
 * `handleNotification` runs against the real store, while the navigation, the report and the clock
 * are replaced. Each test starts signed in, taps, moves the clock and then reads the recorded
 * calls.
 */
import { appApi } from '@/api/endpoints/app';
import { hasTabs } from '@/routing/hasTabs';
import { navigationRef } from '@/routing/navigationRef';
import { openRoute } from '@/routing/openRoute';
import { store } from '@/store/store';
import { setUserData, userLogout } from '@/store/userSlice';
import { handleNotification } from './handleNotification';

// Jest lifts these mocks above the imports, so `handleNotification` gets them, too.
jest.mock('@/routing/openRoute', () => ({ openRoute: jest.fn() }));
jest.mock('@/routing/hasTabs', () => ({ hasTabs: jest.fn(() => true) }));

const report = jest.spyOn(appApi.endpoints.trackPushNotification, 'initiate');
jest.spyOn(navigationRef, 'getRootState').mockReturnValue({ index: 0, routes: [{ name: 'TabsNavigator' }] } as never);
/**
 * Leaves out the first argument of `openRoute`, so that only the name, parameters and options are
 * compared.
 */
const opened = () => jest.mocked(openRoute).mock.calls.map(([, ...route]) => route);
const signIn = () => store.dispatch(setUserData({ userToken: 'x' }));

beforeEach(() => {
  jest.useFakeTimers();
  // Forgets calls but keeps return values: `hasTabs` answers true until the last test changes it.
  jest.clearAllMocks();
  // An empty thunk takes the place of the request, so dispatching it sends nothing.
  report.mockReturnValue((() => {}) as never);
  signIn();
});

// Each row lists all expected calls in order. A `sid` outweighs the `type`, and an unknown type
// such as `discount` opens nothing but is still reported.
test.each<[Record<string, string>, unknown[]]>([
  [
    { sid: 'c1', name: 'Ani', type: 'saved_ads' },
    [
      ['MessagesTab', { screen: 'MessagesListScreen' }],
      ['MessageViewScreen', { message: { sid: 'c1' }, navigationTitle: 'Ani' }, { push: true }],
    ],
  ],
  [{ type: 'post_detail', post_id: '12' }, [['SavedAdsScreen'], ['ItemViewScreen', { id: '12' }, { push: true }]]],
  [{ type: 'saved_ads' }, [['SavedAdsScreen']]],
  [{ type: 'saved_users' }, [['SavedUsersScreen']]],
  [{ type: 'saved_search' }, [['SavedSearchesScreen']]],
  [{ type: 'unread_msg_reminder' }, [['MessagesTab']]],
  [{ type: 'new_review' }, [['AccountTab']]],
  [
    { type: 'my_ads', itemId: '7' },
    [
      [
        'AccountTab',
        {
          screen: 'MyItemsTabScreen',
          params: { screen: 'MyActiveItemsScreen', params: { itemId: '7' } },
          initial: false,
        },
      ],
    ],
  ],
  [{ type: 'discount' }, []],
])('a tapped %j opens %j two seconds later', (data, routes) => {
  handleNotification({ data });
  jest.advanceTimersByTime(1999);
  expect(opened()).toEqual([]);
  jest.advanceTimersByTime(1);
  expect(opened()).toEqual(routes);
  expect(report.mock.calls.map(([argument]) => argument)).toEqual(
    data.sid ? [] : [{ params: { notificationType: data.type } }],
  );
});

test('a session is needed at the tap, for a conversation when it opens; a tap is reported without one, too', () => {
  store.dispatch(userLogout());
  handleNotification({ data: { type: 'saved_ads' } });
  handleNotification({ data: { sid: 'c1' } });
  handleNotification({});
  // Signing in before the delay ends opens the conversation, but not the saved ads tapped without
  // a session.
  signIn();
  jest.runAllTimers();
  expect(opened().map(([name]) => name)).toEqual(['MessagesTab', 'MessageViewScreen']);
  // The one report is for `saved_ads`: neither a conversation nor a notification without data is
  // reported.
  expect(report).toHaveBeenCalledTimes(1);
});

test('nothing opens once another screen has taken the place of the tabs', () => {
  handleNotification({ data: { sid: 'c1' } });
  handleNotification({ data: { type: 'saved_ads' } });
  // Changed after both taps, so this passes only if the tabs are checked when the delay ends.
  jest.mocked(hasTabs).mockReturnValue(false);
  jest.runAllTimers();
  expect(opened()).toEqual([]);
});
