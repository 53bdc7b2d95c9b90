import { settings } from '@/settings';
import { setElsewhere } from './appState.web';

export const returnsByLink = true;

export const launchTelcell: ((invoiceId: string) => Promise<void>) | undefined = undefined;

export const canOpenPaymentApp = async (_link: string) => true;

let watch: ReturnType<typeof setInterval> | undefined;

/**
 * A page of the local marketplace plays the payment apps. It opens beside the app, which would lose the screen that waits
 * for the payment in a reload, and sends the link by which people come back before it closes.
 */
export async function openPaymentApp(link: string) {
  clearInterval(watch);
  const page = new URL('../payment-app', new URL(settings.apiUrl, location.href));
  page.searchParams.set('link', link);
  const opened = window.open(page, 'payment-app', 'popup,width=390,height=640');
  if (!opened) throw new Error('The browser opens no window');

  watch = setInterval(() => {
    if (!opened.closed) return;
    clearInterval(watch);
    setElsewhere(false);
  }, 250);
  setElsewhere(true);
}
