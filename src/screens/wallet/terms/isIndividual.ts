import { AccountType } from '@/common/enums';
import type { UserState } from '@/store/userSlice';

/** Whether the account is an individual's; false while its type is unknown. */
export const isIndividual = ({ account_type }: Pick<UserState, 'account_type'>) =>
  String(account_type) === String(AccountType.INDIVIDUAL);
