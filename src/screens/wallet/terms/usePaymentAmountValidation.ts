/*
 * Keeps the typed top-up amount and its error as state, and checks the amount against the user's
 * limits and the shortfall. `findPaymentError` just returns the error, while
 * `getPaymentValidationResult` also stores it for display and returns whether the amount passed.
 */
import { useState } from 'react';
import { getPaymentAmount, getPaymentAmountError } from '@/common/money';
import { useAppSelector } from '@/store/hooks';
import { getPaymentLimits } from '@/store/userSlice';

/** The amount to top up for a purchase, and its error. `diffOfWalletAndPrice` is what the wallet lacks. */
export function usePaymentAmountValidation({ diffOfWalletAndPrice }: { diffOfWalletAndPrice: number }) {
  const { minAmount, maxAmount } = getPaymentLimits(useAppSelector(({ user }) => user));
  const [enteredAmount, setEnteredAmount] = useState(0);
  const [amountError, setAmountError] = useState({ message: '' });

  const getValidatedPaymentAmount = () =>
    getPaymentAmount({ enteredAmount, diffOfWalletAndPrice, minAmount, maxAmount });

  // With nothing entered though money is lacking, 0 is checked, not the amount that
  // `getPaymentAmount` would give for the shortfall.
  const findPaymentError = () => {
    const amount = !enteredAmount && diffOfWalletAndPrice > 0 ? 0 : getValidatedPaymentAmount();
    return getPaymentAmountError({ amount, minAmount, maxAmount, minRequiredAmount: diffOfWalletAndPrice });
  };

  const getPaymentValidationResult = () => {
    const error = findPaymentError();
    setAmountError(error);
    return !error.message;
  };

  return {
    enteredAmount,
    setEnteredAmount,
    amountError,
    setAmountError,
    minAmount,
    maxAmount,
    getValidatedPaymentAmount,
    findPaymentError,
    getPaymentValidationResult,
    clearError: () => setAmountError({ message: '' }),
  };
}
