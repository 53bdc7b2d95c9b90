import { useState } from 'react';
import { getPaymentAmount, getPaymentAmountError } from '@/common/money';
import { useAppSelector } from '@/store/hooks';
import { getPaymentLimits } from '@/store/userSlice';

/** What the person tops up for one purchase, and whether it will do. `diffOfWalletAndPrice` is what the wallet lacks. */
export function usePaymentAmountValidation({ diffOfWalletAndPrice }: { diffOfWalletAndPrice: number }) {
  const { minAmount, maxAmount } = getPaymentLimits(useAppSelector(({ user }) => user));
  const [enteredAmount, setEnteredAmount] = useState(0);
  const [amountError, setAmountError] = useState({ message: '' });

  const known = { enteredAmount, diffOfWalletAndPrice };

  /** Both take other amounts where fresher ones are known than those that the screen has drawn. */
  const getValidatedPaymentAmount = (amounts = known) => getPaymentAmount({ ...amounts, minAmount });

  const getPaymentValidationResult = (amounts = known) => {
    const { enteredAmount: entered, diffOfWalletAndPrice: minRequiredAmount } = amounts;
    const amount = !entered && minRequiredAmount > 0 ? 0 : getValidatedPaymentAmount(amounts);
    const error = getPaymentAmountError({ amount, minAmount, maxAmount, minRequiredAmount });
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
    getPaymentValidationResult,
    clearError: () => setAmountError({ message: '' }),
  };
}
