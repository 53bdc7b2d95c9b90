import i18n from '@/i18n/i18n';

const amountFormat = new Intl.NumberFormat('en-US');

export const formatCurrency = (amount: number) => `${amountFormat.format(amount)}\u00A0֏`;

/** The amount in a text such as "12,500 ֏", "-1 250.50" or "12,50"; NaN where there is none. */
export function readMoney(text?: string | null) {
  const [, sign, digits] = /([-−]?)\s*[֏$€₽]?\s*(\d[\d\s.,]*)/.exec(text ?? '') ?? [];
  if (!digits) return NaN;
  const written = digits.replace(/\s/g, '');
  const isCommaDecimal = /^\d+,\d{1,2}$/.test(written);
  const amount = parseFloat(isCommaDecimal ? written.replace(',', '.') : written.replace(/,/g, ''));
  return sign ? -amount : amount;
}

/** The server's price, which comes as number or text; 0 if it is missing. */
export const readPrice = (price?: number | string) => (price ? readMoney(String(price)) : 0);

type PaymentAmount = { enteredAmount?: number; diffOfWalletAndPrice?: number; minAmount: number; maxAmount: number };

/** The amount of a top-up: as entered, otherwise what is missing for the price, as far as the limits allow. */
export const getPaymentAmount = ({ enteredAmount, diffOfWalletAndPrice, minAmount, maxAmount }: PaymentAmount) =>
  enteredAmount || Math.min(Math.max(diffOfWalletAndPrice || minAmount, minAmount), maxAmount);

type PaymentBounds = { amount?: number; minAmount?: number; maxAmount?: number; minRequiredAmount?: number };

export function getPaymentAmountError({ amount, minAmount, maxAmount, minRequiredAmount = 0 }: PaymentBounds) {
  if (amount === undefined) return { message: '' };
  if (minAmount && maxAmount && (!amount || amount < minAmount || amount > maxAmount)) {
    const limits = { min: formatCurrency(minAmount), max: formatCurrency(maxAmount) };
    return { message: i18n.t('error_amount_range', limits) };
  }
  // If more is missing than one payment may bring, the highest amount is enough for now.
  const required = Math.min(minRequiredAmount, maxAmount || Infinity);
  if (amount < required) return { message: i18n.t('error_amount_below_required') };
  return { message: '' };
}
