import i18n from '@/i18n/i18n';
import { settings } from '@/settings';

const TELCELL_ON_IOS = 'com.telcell.app';

const joinPairs = (pairs: Record<string, string | number>) =>
  Object.entries(pairs)
    .map(([name, value]) => `${name}=${value}`)
    .join('&');

/** Opens the Idram app on a payment to the marketplace. */
export const getIdramLink = (amount: number, transactionId: string) =>
  `idramapp://payment?${joinPairs({
    receiverName: i18n.t('kelvo_wallet'),
    receiverId: settings.idramReceiverId,
    flow: 'combo',
    title: transactionId,
    amount,
    tip: 0,
    callbackUrlScheme: 'kelvo',
  })}`;

/** The link that opens an invoice in Telcell's iPhone app. */
export function getTelcellLink(invoiceId: string) {
  const invoice = `https://${TELCELL_ON_IOS}?actionType=activatePostponedInvoice&actionValue=`;
  return `${settings.telcellLinkUrl}?${joinPairs({
    link: encodeURIComponent(invoice) + invoiceId,
    apn: 'ru.deltapay.puntopago.telcell',
    isi: '1324511564',
    ibi: TELCELL_ON_IOS,
  })}`;
}

/** Whether the reply is an invoice id, not an error. */
export const isInvoiceId = (reply: unknown) => /^\+?(0|[1-9]\d*)$/.test(String(reply));
