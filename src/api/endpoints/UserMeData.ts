/*
 * Describes an account with its ban and verification state, and the bounds of a payment. Both
 * parts are optional, but `payments`, once there, has both of its amounts.
 */
import type { Shape } from '@/api/fitToShape';
import type { AccountType } from '@/common/enums';
import { type VerificationStatusData, verificationStatusShape } from './VerificationStatusData';

export type BanRecord = { type?: string | number };

export type UserMeData = {
  user?: {
    avatar?: string;
    name?: string;
    email?: string;
    account_type?: AccountType;
    rules_accepted?: number;
    /**
     * One record or a list of them, hence 'either' in the shape; tell them apart before reading
     * `type`.
     */
    banData?: BanRecord | BanRecord[];
    verification_status?: VerificationStatusData;
    isVerified?: boolean;
  };
  payments?: { minAmount: number; maxAmount: number };
};

export const userMeShape: Shape<UserMeData> = {
  user: { banData: 'either', verification_status: verificationStatusShape },
  payments: {},
};
