/*
 * Serves one page that plays the part of both payment apps: a GET shows the amount and four ways
 * to leave, a POST books the payment. Each request decodes the link in its query anew, so nothing
 * has to be remembered between showing and paying. The page's script posts to its own address,
 * which still holds that link, and then tells the window that opened it how things went.
 */
import type { Express } from 'express';
import type { State } from '../common/state';
import { receivePayment } from '../services/Wallet';

type Payment = { app: 'idram' | 'telcell'; transactionId: string; amount: number };

/** Reads the link that would open the real app. */
function readPayment(link: string, { telcellBills }: State): Payment | undefined {
  const { searchParams: fields } = new URL(link);
  // An Idram link holds the transaction and the amount itself, so the state isn't needed.
  if (link.startsWith('idramapp:')) {
    return { app: 'idram', transactionId: fields.get('title') ?? '', amount: Number(fields.get('amount')) };
  }
  // A Telcell link wraps a second link, whose actionValue is the number of a bill in the state. A
  // number without a bill gives undefined, which both routes turn into a 404.
  const invoice = new URL(fields.get('link') ?? '').searchParams.get('actionValue');
  const bill = telcellBills.get(Number(invoice));
  return bill && { app: 'telcell', ...bill };
}

const page = (content: string) => `<!doctype html>
<html lang="en">
  <meta charset="utf-8" />
  <meta name="viewport" content="width=device-width" />
  <title>Payment app</title>
  <style>
    body { margin: 40px 20px; font: 16px system-ui; text-align: center }
    h1 { margin-bottom: 32px }
    button { display: block; width: 100%; margin: 12px 0; padding: 14px; border: 0; border-radius: 12px; font: inherit }
  </style>
  ${content}
</html>`;

/**
 * A page that stands in for the payment apps Idram and Telcell, in a window beside the app. It sends the app the link
 * that leads back; the app also notices when the window closes.
 */
export function addPaymentApp(app: Express, getState: () => State) {
  app.get('/payment-app', ({ query }, response) => {
    const payment = readPayment(String(query.link), getState());
    if (!payment) return response.status(404).send(page('<p>No such invoice</p>'));
    response.send(
      page(`
  <h1>${payment.app === 'idram' ? 'Idram' : 'Telcell'}</h1>
  <p>To Kelvo: <b>${payment.amount.toLocaleString('en-US')}\u00a0֏</b></p>
  <button onclick="leave(true, true)">Pay</button>
  <button onclick="leave(true, false)">Pay, and come back without a link</button>
  <button onclick="leave(false, true)">Decline</button>
  <button onclick="leave(false, false)">Come back without a link</button>
  <script>
    async function leave(pays, hasLink) {
      if (pays) await fetch(location.href, { method: 'POST' });
      if (hasLink) opener?.postMessage('kelvo://payment/${payment.app}' + (pays ? '' : '_fail'), '*');
      close();
    }
  </script>`),
    );
  });

  // The page waits for this answer before it sends the link back, so the payment is already booked
  // when the app hears of it.
  app.post('/payment-app', ({ query }, response) => {
    const payment = readPayment(String(query.link), getState());
    if (payment)
      receivePayment(getState(), payment.transactionId, payment.amount, payment.app === 'idram' ? 'Idram' : 'Telcell');
    response.sendStatus(payment ? 204 : 404);
  });
}
