import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { NavigationContainer } from '@react-navigation/native';
import { useEffect } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useGetAppInitQuery } from '@/api/endpoints/app';
import { GlobalOverlay } from '@/frames/GlobalOverlay';
import { traceNavigation } from '@/platform/crashReports';
import { isReadyRef, navigationRef } from '@/routing/navigationRef';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { closeOverlay } from '@/store/overlaySlice';
import { DarkTheme, LightTheme } from '@/ui/theme';
import { linking } from './links';
import { MainStack } from './MainStack';
import { useInterfaceLanguage } from './useInterfaceLanguage';
import { useRouteChanges } from './useRouteChanges';

/** The navigation container and all that lives above the screens. */
export function Navigation() {
  const theme = useAppSelector(({ user }) => (user.theme === 2 ? DarkTheme : LightTheme));
  const dispatch = useAppDispatch();
  const background = <View style={[styles.fill, { backgroundColor: theme.colors.bgPrimary }]} />;
  const onStateChange = useRouteChanges();
  useInterfaceLanguage();
  useGetAppInitQuery({});

  useEffect(() => {
    dispatch(closeOverlay());
    return () => {
      isReadyRef.current = false;
    };
  }, [dispatch]);

  const onReady = () => {
    isReadyRef.current = true;
    traceNavigation(navigationRef);
  };

  return (
    <View style={[styles.fill, { backgroundColor: theme.colors.bgPrimary }]}>
      <StatusBar translucent backgroundColor="rgba(0,0,0,0)" barStyle={theme.dark ? 'light-content' : 'dark-content'} />
      <NavigationContainer
        ref={navigationRef}
        theme={theme}
        linking={linking}
        fallback={background}
        onReady={onReady}
        onStateChange={onStateChange}
        documentTitle={{ enabled: false }}
      >
        <BottomSheetModalProvider>
          <MainStack />
          <GlobalOverlay />
        </BottomSheetModalProvider>
      </NavigationContainer>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
