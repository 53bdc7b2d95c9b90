import { AccountType } from '@/common/enums';

type Flag = boolean | number;

export const isBusinessAccount = (accountType?: AccountType) => Number(accountType) === AccountType.BUSINESS;

/** Who carries a verified mark: a business for its company data, anyone else for their identity. */
export const isAccountVerified = ({
  accountType,
  isVerified,
  businessVerified,
}: {
  accountType?: AccountType;
  isVerified?: Flag;
  businessVerified?: Flag;
}) => Boolean(isBusinessAccount(accountType) ? businessVerified : isVerified);
