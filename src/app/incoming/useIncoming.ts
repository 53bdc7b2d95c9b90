import { useEffect } from 'react';
import { setAppBadge } from '@/platform/appBadge';
import { addAppStateListener } from '@/platform/appState';
import { addLinkListener, getLaunchLink } from '@/platform/links';
import { addPushListener, addPushTapListener, getLaunchPush, type PushMessage } from '@/platform/push';
import { hasTabs } from '@/routing/hasTabs';
import { isPaymentDeepLink } from '@/screens/wallet/hand-off/isPaymentDeepLink';
import { setLastStateBeforeAppRedirection } from '@/store/appSlice';
import { listenerMiddleware } from '@/store/listenerMiddleware';
import { openSiteLink } from '../links';
import { handleNotification } from './handleNotification';
import { processDeepLink } from './processDeepLink';

function handleSilentNotification({ contentAvailable, notification }: PushMessage) {
  const badge = notification?.ios?.badge;
  if (contentAvailable && badge !== undefined) {
    setAppBadge(Number(badge)).catch((error) => console.error('Setting the badge failed:', error));
  }
}

/**
 * Follows the links and push messages that start the app or reach it later, for as long as the app runs. Phones deliver
 * some links twice, so each is followed only once until the app goes to the background.
 */
export function useIncoming(isNavigationReady: boolean) {
  useEffect(() => {
    if (!isNavigationReady) return;
    const followed = new Set<string>();

    const followBy = (open: (link: string) => void) => (link?: string | null) => {
      if (!link || followed.has(link) || !hasTabs()) return;
      followed.add(link);
      open(link);
    };
    const followPush = (message: PushMessage | null) => {
      if (message) handleNotification(message);
    };

    getLaunchLink()
      .then(followBy(processDeepLink))
      .catch((error) => console.error('Reading the launch link failed:', error));
    getLaunchPush()
      .then(followPush)
      .catch((error) => console.error('Reading the launch message failed:', error));

    // All payments return by the same link, so a new payment allows that link again.
    const stopWatchingPayments = listenerMiddleware.startListening({
      actionCreator: setLastStateBeforeAppRedirection,
      effect: ({ payload }) => {
        if (!payload.screen || payload.isPaymentCompleted) return;
        for (const link of followed) if (isPaymentDeepLink(link)) followed.delete(link);
      },
    });
    const stops = [
      // The link that starts the app doesn't need `openSiteLink`: navigation already begins at its screen.
      addLinkListener(
        followBy((link) => {
          processDeepLink(link);
          openSiteLink(link);
        }),
      ),
      addPushTapListener(followPush),
      addPushListener(handleSilentNotification),
      addAppStateListener((state) => {
        if (state === 'background') followed.clear();
      }),
      stopWatchingPayments,
    ];
    return () => stops.forEach((stop) => stop());
  }, [isNavigationReady]);
}
