import i18n from '@/i18n/i18n';
import { formatCurrency, getPaymentAmount, getPaymentAmountError, readMoney } from './money';

test.each([
  ['12.50', 12.5],
  ['12,50 ֏', 12.5],
  ['12,500 ֏', 12500],
  ['1,250,000.75', 1250000.75],
  ['1 250 ֏', 1250],
  ['-1,250.5 ֏', -1250.5],
  ['−֏300', -300],
  ['Balance: 40 ֏', 40],
  ['', NaN],
  [undefined, NaN],
])('the amount in %p is %p', (text, amount) => {
  expect(readMoney(text)).toBe(amount);
});

test('a formatted amount reads as itself', () => {
  expect(formatCurrency(100000)).toBe('100,000\u00A0֏');
  expect(readMoney(formatCurrency(1234567.5))).toBe(1234567.5);
});

test.each([
  [{ enteredAmount: 700, diffOfWalletAndPrice: 250, minAmount: 200 }, 700],
  [{ enteredAmount: 0, diffOfWalletAndPrice: 250, minAmount: 200 }, 250],
  [{ diffOfWalletAndPrice: 150, minAmount: 200 }, 200],
  [{ minAmount: 200 }, 200],
])('with %o one pays %p', (amounts, amount) => {
  expect(getPaymentAmount(amounts)).toBe(amount);
});

const bounds = { minAmount: 200, maxAmount: 100000 };

test.each([
  [{ amount: 0, ...bounds }, 'error_amount_range'],
  [{ amount: NaN, ...bounds }, 'error_amount_range'],
  [{ amount: 100001, ...bounds }, 'error_amount_range'],
  [{ amount: 150, minAmount: 0, maxAmount: 0, minRequiredAmount: 500 }, 'error_amount_below_required'],
  [{ amount: 100, ...bounds, minRequiredAmount: 500 }, 'error_amount_range'],
  [{ amount: 500, ...bounds, minRequiredAmount: 300 }, undefined],
  [{ ...bounds, minRequiredAmount: 300 }, undefined],
])('%o is answered by %s', (amounts, key) => {
  expect(getPaymentAmountError(amounts).message).toBe(key ? i18n.t(key) : '');
});
