import type { AccountType } from '@/common/enums';
import type { VerificationStatusData } from './VerificationStatusData';

export type BanRecord = { type?: string | number };

export type UserMeData = {
  user?: {
    avatar?: string;
    name?: string;
    account_type?: AccountType;
    rules_accepted?: number;
    banData?: BanRecord | BanRecord[];
    /** An empty list where there is none. */
    verification_status?: VerificationStatusData | [];
    isVerified?: boolean;
  };
  payments?: { minAmount: number; maxAmount: number };
};
