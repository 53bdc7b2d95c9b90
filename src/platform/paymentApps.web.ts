import { settings } from '@/settings';
import { setElsewhere } from './appState.web';

export const returnsByLink = true;

export const launchTelcell: ((invoiceId: string) => Promise<void>) | undefined = undefined;

export const canOpenPaymentApp = async (_link: string) => true;

let stopWaiting = () => {};

/**
 * A page of the local marketplace plays the payment apps. It opens beside the app, which would lose the screen that waits
 * for the payment in a reload, and sends the link by which people come back.
 */
export async function openPaymentApp(link: string) {
  stopWaiting();
  const page = new URL('../payment-app', new URL(settings.apiUrl, location.href));
  page.searchParams.set('link', link);
  const opened = window.open(page, 'payment-app', 'popup,width=390,height=640');
  if (!opened) throw new Error('The browser opens no window');

  const comeBack = () => {
    stopWaiting();
    setElsewhere(false);
  };
  const hear = ({ source, origin, data }: MessageEvent) => {
    if (source !== opened || origin !== page.origin) return;
    dispatchEvent(new CustomEvent('kelvo:link', { detail: String(data) }));
    opened.close();
    comeBack();
  };
  const timer = setInterval(() => opened.closed && comeBack(), 250);
  addEventListener('message', hear);
  stopWaiting = () => {
    clearInterval(timer);
    removeEventListener('message', hear);
    stopWaiting = () => {};
  };
  setElsewhere(true);
}
