/*
 * Mounts the app's providers around `Navigation` and starts the services that live as long as the
 * app. `App` itself renders outside the store's `Provider`, so it can't use store hooks, while
 * `PersistGate` and all below it can. The frame takes its width from `useFrameSize` and sits
 * centred in the surroundings. Toasts lie beside the error boundary, not in it, so they can still
 * appear while `FailedApp` replaces the screens.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import Toast, { type ToastConfig } from 'react-native-toast-message';
import { Provider } from 'react-redux';
import { initPostHog } from '@/platform/analytics';
import { cutOff } from '@/platform/cutOff';
import { KeyboardProvider } from '@/platform/keyboard';
import { initMixpanel } from '@/platform/mixpanel';
import { lockToPortrait, unlockOrientation } from '@/platform/orientation';
import { store } from '@/store/store';
import { PersistGate } from '@/store/PersistGate';
import { CustomToast } from '@/ui/notices/CustomToast';
import { ErrorBoundary } from '@/ui/notices/ErrorBoundary';
import { surroundings, useFrameSize } from '@/ui/useFrameSize';
import { Navigation } from './Navigation';
import { switchLauncherIcon } from './startup/switchLauncherIcon';
import { FailedApp } from './status/FailedApp';

/**
 * The key matches `type="custom"` on `Toast` below, so a toast shown without a type is drawn by
 * `CustomToast`.
 */
const toasts: ToastConfig = { custom: (props) => <CustomToast {...props} /> };

export function App() {
  const { width } = useFrameSize();

  // Runs once per mount. No call waits for the one before it, and each promise handles its own
  // rejection, so the screen is still locked if Mixpanel fails to start.
  useEffect(() => {
    initMixpanel().catch((error) => console.error('Mixpanel initialization failed:', error));
    initPostHog();
    switchLauncherIcon();
    lockToPortrait().catch((error) => console.error('Locking the screen failed:', error));
    // A failed unlock is ignored, as nothing here depends on it any more.
    return () => {
      unlockOrientation().catch(() => {});
    };
  }, []);

  return (
    <GestureHandlerRootView style={styles.fill}>
      <KeyboardProvider>
        <Provider store={store}>
          <PersistGate>
            <SafeAreaProvider initialMetrics={initialWindowMetrics}>
              <View style={styles.surroundings}>
                <View style={[styles.frame, { width }]}>
                  <ErrorBoundary fallback={(tryAgain) => <FailedApp tryAgain={tryAgain} />}>
                    <Navigation />
                  </ErrorBoundary>
                  <View pointerEvents="box-none" style={styles.toasts}>
                    <Toast config={toasts} type="custom" visibilityTime={2000} />
                  </View>
                </View>
              </View>
            </SafeAreaProvider>
          </PersistGate>
        </Provider>
      </KeyboardProvider>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  surroundings: { flex: 1, backgroundColor: surroundings },
  frame: { flex: 1, alignSelf: 'center', overflow: 'hidden' },
  /**
   * Hides toasts that have slid out at the bottom: a browser would scroll the app down to them. On `frame`, `cutOff`
   * would keep pictures below the visible part from loading ahead.
   */
  toasts: { ...StyleSheet.absoluteFill, ...cutOff },
});
