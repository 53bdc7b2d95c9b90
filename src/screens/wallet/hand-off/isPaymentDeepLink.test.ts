/*
 * Lists which values count as payment links. A known method must follow `payment/` at the start of
 * the path, so one inside the `back` parameter doesn't count.
 */
import { isPaymentDeepLink } from './isPaymentDeepLink';

test.each([
  ['kelvo://payment/idram', true],
  ['kelvo://payment/telcell?status=ok', true],
  ['kelvo://payment/idram_fail/7', true],
  ['payment/idram', true],
  [{ url: 'kelvo://payment/telcell' }, true],
  ['kelvo://payment', false],
  ['kelvo://payment/', false],
  ['kelvo://payment/card', false],
  ['kelvo://ad/7?back=payment/idram', false],
  ['https://kelvo.example/payment/idram', false],
  ['', false],
  [{}, false],
  [null, false],
])('%j is a payment link: %s', (link, expected) => expect(isPaymentDeepLink(link)).toBe(expected));
