/*
 * Tests two startup steps against mocks: choosing the launcher icon from a remote setting, and
 * passing uncaught errors on to the earlier handler. The icon tests fix the name in the setting
 * and the icon in use, run the switch, then look at the calls to `changeIcon`.
 */
import { changeIcon, getIcon } from '@/platform/launcherIcon';
import { fetchRemoteSetting } from '@/platform/remoteSettings';
import { logFatalErrors } from './logFatalErrors';
import { switchLauncherIcon } from './switchLauncherIcon';

// `changeIcon` has to return a promise, because the tested code calls `.catch` on its result.
jest.mock('@/platform/launcherIcon', () => ({ getIcon: jest.fn(), changeIcon: jest.fn(async () => {}) }));
jest.mock('@/platform/remoteSettings', () => ({ fetchRemoteSetting: jest.fn() }));

const consoleError = jest.spyOn(console, 'error').mockImplementation(() => {});
// Clears the recorded calls but keeps the implementations, so `changeIcon` still resolves and the
// console stays quiet.
beforeEach(() => jest.clearAllMocks());

// An unknown name counts as 'Default': 'OtherBuild' changes the icon when 'NYKelvo1' is in use,
// and changes nothing when 'Default' already is.
test.each([
  ['', 'Default', []],
  ['NYKelvo1', 'NYKelvo1', []],
  ['NYKelvo1', 'Default', [['NYKelvo1']]],
  ['Default', 'NYKelvo1', [['Default']]],
  ['OtherBuild', 'NYKelvo1', [['Default']]],
  ['OtherBuild', 'Default', []],
])('named "%s" with %s in use calls %j', async (named, inUse, calls) => {
  jest.mocked(fetchRemoteSetting).mockResolvedValue(named);
  jest.mocked(getIcon).mockResolvedValue(inUse);
  await switchLauncherIcon();
  expect(jest.mocked(changeIcon).mock.calls).toEqual(calls);
});

test('the icon changes even if the current one can’t be read; without a network, one error is logged', async () => {
  // The first run gets a name, the second a rejection.
  jest.mocked(fetchRemoteSetting).mockResolvedValueOnce('WomenKelvo').mockRejectedValueOnce(new Error('no network'));
  jest.mocked(getIcon).mockRejectedValue(new Error('unknown'));
  await switchLauncherIcon();
  expect(changeIcon).toHaveBeenCalledWith('WomenKelvo');

  // The first run has logged the failed icon lookup, so counting starts over here.
  consoleError.mockClear();
  await switchLauncherIcon();
  expect(consoleError).toHaveBeenCalledTimes(1);
});

test.each([[new Error('broken')], [null], ['text']])('the previous handler gets a thrown %s', (thrown) => {
  const previous = jest.fn();
  let handler = previous;
  logFatalErrors({ getGlobalHandler: () => previous, setGlobalHandler: (next) => (handler = next as typeof handler) });
  handler(thrown, true);
  expect(previous).toHaveBeenCalledWith(thrown, true);
});
