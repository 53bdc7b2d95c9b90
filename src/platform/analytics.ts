import type { PostHog } from 'posthog-react-native';
import { settings } from '@/settings';
import { logFirebaseEvent, setFirebaseUser } from './firebaseAnalytics';

export type EventParams = Record<string, string | number | boolean | null | undefined>;

/** Errors in analytics, also in its promises, are only logged, so that they never disturb the app. */
const quietly = (message: string, run: () => unknown) => {
  (async () => run())().catch((error) => console.error(message, error));
};

export const logEvent = (name: string, params: EventParams = {}) =>
  quietly('Analytics event failed:', () => logFirebaseEvent(name, params));

export const setAnalyticsUser = (id: string | null) => quietly('Analytics user failed:', () => setFirebaseUser(id));

let postHog: PostHog | undefined;

/** Starts the product analytics; without a key it stays off. */
export async function initPostHog() {
  if (!settings.postHogKey) return;
  try {
    const { PostHog } = await import('posthog-react-native');
    postHog = new PostHog(settings.postHogKey, {
      host: settings.postHogHost,
      // Otherwise PostHog would register for push messages, and record each one that is opened.
      capturePushNotificationSubscriptions: false,
      capturePushNotificationOpened: false,
      enableSessionReplay: true,
      sessionReplayConfig: {
        throttleDelayMs: 2000,
        // Typed text is never recorded; `Unrecorded` hides other private content.
        maskAllTextInputs: true,
        maskAllImages: false,
        captureLog: false,
        captureNetworkTelemetry: false,
      },
    });
  } catch (error) {
    console.error('PostHog initialization failed:', error);
  }
}

export function trackEvent(name: string, properties: EventParams = {}) {
  if (!postHog) return console.warn('PostHog: Not initialized. Event not tracked:', name);
  const client = postHog;
  quietly('PostHog trackEvent error:', () => client.capture(name, properties as Parameters<PostHog['capture']>[1]));
}

/** Forgets who the events belonged to. */
export const resetPostHogUser = () => quietly('PostHog reset error:', () => postHog?.reset());
