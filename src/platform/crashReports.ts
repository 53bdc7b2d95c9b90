import * as Sentry from '@sentry/react-native';
import { applicationId, nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import type { ComponentType } from 'react';
import { Platform } from 'react-native';
import { settings } from '@/settings';
import { withoutPrivateData } from './crashReportPrivacy';

/** Missing in Sentry's types. On iPhones, its native SDK would record requests with queries, past the filters below. */
const nativeOptions = { enableNetworkBreadcrumbs: false };

const navigationTracing = Sentry.reactNavigationIntegration();

/** Starts crash reporting; without a DSN it stays off. */
export function startCrashReports() {
  if (!settings.sentryDsn) return;
  Sentry.init({
    dsn: settings.sentryDsn,
    enableAutoSessionTracking: true,
    enableNativeCrashHandling: true,
    enableWatchdogTerminationTracking: true,
    enableUserInteractionTracing: true,
    tracesSampleRate: 0.2,
    profilesSampleRate: 0.2,
    integrations: [navigationTracing],
    environment: Platform.OS === 'ios' ? 'ios' : 'android',
    release: `${applicationId}@${nativeApplicationVersion}+${nativeBuildVersion}`,
    sendDefaultPii: false,
    ...nativeOptions,
    beforeSend: withoutPrivateData,
    beforeSendTransaction: withoutPrivateData,
    beforeBreadcrumb: withoutPrivateData,
  });
}

/** Lets Sentry trace what people press. */
export const withCrashReports = <Props extends Record<string, unknown>>(
  Root: ComponentType<Props>,
): ComponentType<Props> => (settings.sentryDsn ? Sentry.wrap(Root) : Root);

/** Traces navigation from now on, by the names of the routes. */
export const traceNavigation = (container: unknown) => navigationTracing.registerNavigationContainer(container);

/** Sets the person whom crash reports belong to; null when nobody is signed in. */
export const setCrashReportsUser = (user: { id: string } | null) => Sentry.setUser(user);

/** Reports an error that an `ErrorBoundary` has caught. */
export const reportCrash = (error: unknown, componentStack?: string | null) =>
  Sentry.captureException(error, { contexts: { react: { componentStack } } });
