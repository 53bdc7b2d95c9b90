import { settings } from '@/settings';
import { setElsewhere } from './appState.web';

export const returnsByLink = true;

export const launchTelcell: ((invoiceId: string) => Promise<void>) | undefined = undefined;

/** For the presses that are under way; null if the browser opens none. */
let opened: Window | null = null;
let presses = 0;
/** Where a payment page is, or on its way. */
let paying: Window | undefined;
let watch: ReturnType<typeof setInterval> | undefined;

function closeIfEmpty() {
  if (!opened || opened === paying) return;
  try {
    // There may still be a payment from before the app was loaded anew.
    if (opened.location.href === 'about:blank') opened.close();
  } catch {
    // A page of another origin doesn't tell its address.
  }
}

/**
 * Browsers open a window only at the press itself, before anybody knows whether there is something to pay. So it opens
 * empty, and closes again if no payment page has come into it.
 */
export async function withPaymentWindow<Result>(act: () => Promise<Result>) {
  opened = window.open('', 'payment-app', 'popup,width=390,height=640');
  presses += 1;
  addEventListener('pagehide', closeIfEmpty);
  return act().finally(() => {
    presses -= 1;
    if (presses) return;
    closeIfEmpty();
    removeEventListener('pagehide', closeIfEmpty);
  });
}

export const canOpenPaymentApp = async (_link: string) => opened?.closed === false;

/**
 * A page of the local marketplace plays the payment apps. It opens beside the app, which would lose the screen that waits
 * for the payment in a reload, and sends the link by which people come back before it closes.
 */
export async function openPaymentApp(link: string) {
  if (!opened || opened.closed) throw new Error('There is no window for the payment');
  clearInterval(watch);
  const page = new URL('../payment-app', new URL(settings.apiUrl, location.href));
  page.searchParams.set('link', link);
  paying = opened;
  paying.location.replace(page);

  watch = setInterval(() => {
    if (!paying?.closed) return;
    clearInterval(watch);
    setElsewhere(false);
  }, 250);
  setElsewhere(true);
}
