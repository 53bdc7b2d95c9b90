import { AccountType } from '@/common/enums';
import type { UserState } from '@/store/userSlice';

/** An account whose kind isn't known yet counts as a professional one. */
export const isIndividual = ({ account_type }: Pick<UserState, 'account_type'>) =>
  String(account_type) === String(AccountType.INDIVIDUAL);
