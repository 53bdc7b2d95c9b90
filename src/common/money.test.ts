/*
 * Checks how amounts are read from texts and written back, which amount a top-up proposes, and
 * which message answers an amount that can't be paid.
 */
import { formatCurrency, getPaymentAmount, getPaymentAmountError, readMoney } from './money';

// One or two digits behind a sole comma are decimals, so "12,50" is 12.5 but "12,500" is 12500.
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
  // `toBe` compares with `Object.is`, under which NaN equals itself.
  expect(readMoney(text)).toBe(amount);
});

test('a formatted amount reads as itself', () => {
  expect(formatCurrency(100000)).toBe('100,000\u00A0֏');
  expect(readMoney(formatCurrency(1234567.5))).toBe(1234567.5);
});

const bounds = { minAmount: 200, maxAmount: 100000 };

// An entered 0 counts as nothing entered, so the missing 250 is proposed; 150 rises to the
// minimum, 120000 falls to the maximum.
test.each([
  [{ enteredAmount: 700, diffOfWalletAndPrice: 250 }, 700],
  [{ enteredAmount: 0, diffOfWalletAndPrice: 250 }, 250],
  [{ diffOfWalletAndPrice: 150 }, 200],
  [{ diffOfWalletAndPrice: 120000 }, 100000],
  [{}, 200],
])('with %o one pays %p', (amounts, amount) => {
  expect(getPaymentAmount({ ...amounts, ...bounds })).toBe(amount);
});

const outOfRange = 'Please enter an amount between 200\u00A0֏ and 100,000\u00A0֏.';
const tooLittle = 'The entered amount is less than the required balance.';

// A required 120000 is capped at the maximum of 100000: 99999 is too little, 100000 passes. Bounds
// of 0 switch the range check off.
test.each([
  [{ amount: 0, ...bounds }, outOfRange],
  [{ amount: NaN, ...bounds }, outOfRange],
  [{ amount: 100001, ...bounds }, outOfRange],
  [{ amount: 100, ...bounds, minRequiredAmount: 500 }, outOfRange],
  [{ amount: 400, minAmount: 500, maxAmount: 3000 }, 'Please enter an amount between 500\u00A0֏ and 3,000\u00A0֏.'],
  [{ amount: 150, minAmount: 0, maxAmount: 0, minRequiredAmount: 500 }, tooLittle],
  [{ amount: 99999, ...bounds, minRequiredAmount: 120000 }, tooLittle],
  [{ amount: 100000, ...bounds, minRequiredAmount: 120000 }, ''],
  [{ amount: 500, ...bounds, minRequiredAmount: 300 }, ''],
  [{ ...bounds, minRequiredAmount: 300 }, ''],
])('%o is answered by "%s"', (amounts, message) => {
  expect(getPaymentAmountError(amounts).message).toBe(message);
});
