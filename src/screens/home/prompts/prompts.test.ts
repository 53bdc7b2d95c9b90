/*
 * Tests the update check and the delayed opening of prompts against the real store and the real
 * sheet refs. Remote settings and the route change are mocked, so a test sets the numbers itself
 * and reads the outcome from `showOnlyRoute` and `openSheet`. The second group runs on fake timers
 * and covers the screen by filling the sheet ref or opening a message.
 */
import { fetchRemoteSetting } from '@/platform/remoteSettings';
import type { Navigation } from '@/routing/openRoute';
import { showOnlyRoute } from '@/routing/showOnlyRoute';
import { setOptionalUpdateDialog } from '@/store/appSlice';
import { closeOverlay, openMessageOverlay } from '@/store/overlaySlice';
import { store } from '@/store/store';
import type { KBottomSheetHandle } from '@/ui/sheets/KBottomSheetHandle';
import { allBottomSheetsRef, optionalUpdateBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { checkForUpdate } from './checkForUpdate';
import { openWhenFree } from './openWhenFree';

jest.mock('@/platform/remoteSettings', () => ({ fetchRemoteSetting: jest.fn() }));
jest.mock('@/routing/showOnlyRoute', () => ({ showOnlyRoute: jest.fn() }));

const openSheet = jest.fn();
const navigation = {} as Navigation;

/**
 * `getBuildNumber` isn't mocked, so its number is planted on `window`. A setting that isn't given
 * is answered with empty text.
 */
function runBuild(buildNumber: number, settings: Record<string, string> = {}) {
  Object.assign(window, { kelvoKits: { buildNumber } });
  jest.mocked(fetchRemoteSetting).mockImplementation(async (key) => settings[key] ?? '');
  return checkForUpdate(navigation);
}

beforeEach(() => {
  // This clears the recorded calls, also those of `open` further down, but keeps mock
  // implementations.
  jest.clearAllMocks();
  // The store outlives a test, so without this a build offered in one would count as offered in
  // the next.
  store.dispatch(setOptionalUpdateDialog({ buildNumber: 0 }));
  optionalUpdateBottomSheetRef.current = { open: openSheet, close: jest.fn() };
});

describe('updates', () => {
  // The names end in ANDROID, so these tests need a `Platform.OS` other than 'ios'.
  const settings = { MINIMUM_BUILD_NUMBER_ANDROID: '120', LATEST_BUILD_NUMBER_ANDROID: '130' };

  test('a build that is too old is blocked, a current one is not', async () => {
    await runBuild(119, settings);
    expect(showOnlyRoute).toHaveBeenCalledWith(navigation, 'ForceUpdateScreen');
    await runBuild(130, settings);
    // Without settings both limits become 0, so even build 1 is neither blocked nor offered
    // anything.
    await runBuild(1);
    expect(showOnlyRoute).toHaveBeenCalledTimes(1);
    expect(openSheet).not.toHaveBeenCalled();
  });

  test('an older build is offered the update once for each newer one', async () => {
    await runBuild(125, settings);
    await runBuild(125, settings);
    expect(openSheet).toHaveBeenCalledTimes(1);
    // 130 is stored by now, and 131 is above it, so the sheet opens again.
    await runBuild(125, { ...settings, LATEST_BUILD_NUMBER_ANDROID: '131' });
    expect(openSheet).toHaveBeenCalledTimes(2);
  });

  test('if the settings cannot be loaded, only the console shows it', async () => {
    const log = jest.spyOn(console, 'error').mockImplementation(() => {});
    jest.mocked(fetchRemoteSetting).mockRejectedValue(new Error('offline'));
    await checkForUpdate(navigation);
    expect(log).toHaveBeenCalledWith('Remote config error', expect.any(Error));
    // `clearAllMocks` wouldn't bring back the real `console.error`.
    log.mockRestore();
  });
});

describe('`openWhenFree` opens when nothing covers the screen', () => {
  const open = jest.fn();
  const seconds = (count: number) => jest.advanceTimersByTime(count * 1000);
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => {
    // The ref is shared by the whole module, so a sheet left in it would cover the screen for
    // later tests.
    allBottomSheetsRef.current = null;
    jest.useRealTimers();
  });

  // The tries at 40 s and 55 s find a sheet. The clock then stands at 55 + 1 + 13 = 69 s, and the
  // third try, at 70 s, opens.
  test('after 40 s, or 15 s after the try that failed', () => {
    openWhenFree(open);
    seconds(39);
    allBottomSheetsRef.current = { other: {} as KBottomSheetHandle };
    seconds(16);
    allBottomSheetsRef.current = {};
    store.dispatch(openMessageOverlay({ title: 'x' }));
    seconds(1);
    store.dispatch(closeOverlay());
    seconds(13);
    expect(open).not.toHaveBeenCalled();
    seconds(1);
    expect(open).toHaveBeenCalledTimes(1);
    seconds(1000);
    expect(open).toHaveBeenCalledTimes(1);
  });

  test('never once it is cancelled, or after 20 tries', () => {
    openWhenFree(open)();
    seconds(1000);
    allBottomSheetsRef.current = { other: {} as KBottomSheetHandle };
    openWhenFree(open);
    // The 20th and last try comes at 40 + 19 × 15 = 325 s, so freeing the screen after 326 s
    // changes nothing.
    seconds(326);
    allBottomSheetsRef.current = null;
    seconds(1000);
    expect(open).not.toHaveBeenCalled();
  });
});
