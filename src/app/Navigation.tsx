/*
 * Hosts the navigation container and releases the rest of the app in stages. First the container
 * reports that it is ready, then `isAppReady` follows once the first run is over and `getAppInit`
 * isn't loading, and last its deferred copy `isSettled` mounts the sheets and loads further
 * screens. `CustomSplashScreen` covers the time between the first stage and the second, and longer
 * if the fonts are late. `isAppReady` is never set back, so a later refetch doesn't bring the
 * splash screen up again.
 */
import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { NavigationContainer } from '@react-navigation/native';
import { useDeferredValue, useEffect, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useGetAppInitQuery } from '@/api/endpoints/app';
import { GlobalOverlay } from '@/frames/GlobalOverlay';
import { loadScreens } from '@/frames/lazyScreen';
import { addressBar } from '@/platform/addressBar';
import { traceNavigation } from '@/platform/crashReports';
import { hideLaunchScreen } from '@/platform/launchScreen';
import { isReadyRef, navigationRef } from '@/routing/navigationRef';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { closeOverlay } from '@/store/overlaySlice';
import { useKelvoFonts } from '@/ui/text/fonts';
import { DarkTheme, LightTheme } from '@/ui/theme/theme';
import { useAnnouncementChecks } from '@/screens/announcements/useAnnouncementChecks';
import { useInbox } from './incoming/useInbox';
import { useIncoming } from './incoming/useIncoming';
import { getPathFromState, getStartState, linking } from './links';
import { MainStack } from './MainStack';
import { AppSheets } from './sheets/AppSheets';
import { CustomSplashScreen } from './sheets/CustomSplashScreen';
import { useLastReplies } from './startup/useLastReplies';
import { useUnfinishedPurchase } from './startup/useUnfinishedPurchase';
import { useInterfaceLanguage } from './useInterfaceLanguage';
import { useRouteChanges } from './useRouteChanges';
import { useThemeInEffect } from './useThemeInEffect';

/** The navigation container and all that lives above the screens. */
export function Navigation() {
  const theme = useAppSelector(({ user }) => (user.theme === 2 ? DarkTheme : LightTheme));
  const isFirstRun = useAppSelector(({ user }) => !user.nufComplete);
  const dispatch = useAppDispatch();
  const background = <View style={[styles.fill, { backgroundColor: theme.colors.bgPrimary }]} />;
  // The function is passed, not called, so the start state is worked out once per mount.
  const [startState] = useState(getStartState);
  const [isNavigationReady, setIsNavigationReady] = useState(false);
  const [isAppReady, setIsAppReady] = useState(false);
  const hasFonts = useKelvoFonts();
  // Draws the first screen before the app's sheets are mounted.
  const isSettled = useDeferredValue(isAppReady);
  useLastReplies(isSettled);
  useUnfinishedPurchase(isSettled);
  // The checks stay off during the first run. Their result goes into `useRouteChanges`, which
  // returns the container's handler for state changes.
  const onStateChange = useRouteChanges(useAnnouncementChecks(isNavigationReady && !isFirstRun));
  useInterfaceLanguage();
  useThemeInEffect();
  useIncoming(isNavigationReady);
  useInbox();
  // `isFetching` also ends when the request fails, so the app starts without an answer, too.
  const { isFetching } = useGetAppInitQuery({});

  // Set while rendering, so that the splash screen isn't drawn at all if `getAppInit` has answered by then.
  if (isNavigationReady && !isFirstRun && !isFetching && !isAppReady) setIsAppReady(true);

  // The store outlives this component, so an overlay could still be open from before a remount,
  // such as after `ErrorBoundary` tried again. The cleanup keeps `isReadyRef` from vouching for a
  // container that is gone.
  useEffect(() => {
    dispatch(closeOverlay());
    return () => {
      isReadyRef.current = false;
    };
  }, [dispatch]);

  // Without an `addressBar` on the platform, the effect does nothing and has nothing to clean up.
  useEffect(() => addressBar?.follow(navigationRef, getPathFromState), []);

  useEffect(() => (isSettled ? loadScreens() : undefined), [isSettled]);

  const onReady = () => {
    isReadyRef.current = true;
    setIsNavigationReady(true);
    // The delay gives the render requested above time to draw before the launch screen goes.
    setTimeout(hideLaunchScreen, 150);
    traceNavigation(navigationRef);
  };

  // During the first run `isAppReady` stays false, so `CustomSplashScreen` remains until
  // `nufComplete` is set.
  return (
    <View style={[styles.fill, { backgroundColor: theme.colors.bgPrimary }]}>
      <StatusBar translucent backgroundColor="rgba(0,0,0,0)" barStyle={theme.dark ? 'light-content' : 'dark-content'} />
      <NavigationContainer
        ref={navigationRef}
        theme={theme}
        linking={linking}
        initialState={startState}
        fallback={background}
        onReady={onReady}
        onStateChange={onStateChange}
        documentTitle={{ enabled: false }}
      >
        <BottomSheetModalProvider>
          <MainStack />
          {isNavigationReady && !(isAppReady && hasFonts) && <CustomSplashScreen />}
          {isSettled && <AppSheets />}
        </BottomSheetModalProvider>
        {/* Above the sheets, which also use the loading veil and messages. */}
        <GlobalOverlay />
      </NavigationContainer>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
