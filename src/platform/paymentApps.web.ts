import { settings } from '@/settings';
import { setPaymentWindowOpen } from './appState.web';

export const returnsByLink = true;

export const launchTelcell: ((invoiceId: string) => Promise<void>) | undefined = undefined;

/** The payment window of the presses under way; null if the browser blocks it. */
let opened: Window | null = null;
let presses = 0;
/** The window that shows a payment page, or is loading it. */
let paying: Window | undefined;
let watch: ReturnType<typeof setInterval> | undefined;

function closeIfEmpty() {
  if (!opened || opened === paying) return;
  try {
    // The window may still show a payment that was begun before a reload.
    if (opened.location.href === 'about:blank') opened.close();
  } catch {
    // The address of a page from another origin can't be read.
  }
}

/**
 * Browsers allow a new window only during the press itself, before the server has said what there is to pay. So it
 * opens empty, and closes again if no payment page was loaded.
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
 * A page of the local marketplace stands in for the payment apps. It opens in a window of its own, because the waiting
 * screen wouldn't survive a page load, and sends the return link before it closes.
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
    setPaymentWindowOpen(false);
  }, 250);
  setPaymentWindowOpen(true);
}
