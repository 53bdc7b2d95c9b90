import { AccountType } from '@/common/enums';

type Flag = boolean | number;

export const isBusinessAccount = (accountType?: AccountType) => Number(accountType) === AccountType.BUSINESS;

/** Businesses are verified by their company data, other accounts by the person's identity. */
export const isAccountVerified = ({
  accountType,
  isVerified,
  businessVerified,
}: {
  accountType?: AccountType;
  isVerified?: Flag;
  businessVerified?: Flag;
}) => Boolean(isBusinessAccount(accountType) ? businessVerified : isVerified);
