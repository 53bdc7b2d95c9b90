/*
 * Compares the running build with two remote settings, then blocks the app, offers an update or
 * does nothing.
 */
import { Platform } from 'react-native';
import { getBuildNumber } from '@/platform/buildNumber';
import { fetchRemoteSetting } from '@/platform/remoteSettings';
import type { Navigation } from '@/routing/openRoute';
import { showOnlyRoute } from '@/routing/showOnlyRoute';
import { setOptionalUpdateDialog } from '@/store/appSlice';
import { store } from '@/store/store';
import { optionalUpdateBottomSheetRef } from '@/ui/sheets/sheetRefs';

const system = Platform.OS === 'ios' ? 'IOS' : 'ANDROID';

/** Blocks a build that is too old; in other old ones, offers each newer build once. */
export async function checkForUpdate(navigation: Navigation) {
  // `useHomeStart` doesn't wait for the result, so a failed request has to be caught here.
  try {
    // An empty setting becomes 0, which blocks no build.
    const minimum = Number(await fetchRemoteSetting(`MINIMUM_BUILD_NUMBER_${system}`));
    const latest = Number(await fetchRemoteSetting(`LATEST_BUILD_NUMBER_${system}`));
    const running = getBuildNumber();
    if (running < minimum) return showOnlyRoute(navigation, 'ForceUpdateScreen');

    const sheet = optionalUpdateBottomSheetRef.current;
    const { buildNumber: offered } = store.getState().app.optionalUpdateDialog;
    // The negated comparison also stops at a `latest` that is NaN, before it could be stored.
    if (!sheet || !(running < latest) || offered >= latest) return;
    // With the build recorded, the next check finds `offered >= latest` and stays quiet.
    store.dispatch(setOptionalUpdateDialog({ buildNumber: latest }));
    sheet.open();
  } catch (error) {
    console.error('Remote config error', error);
  }
}
