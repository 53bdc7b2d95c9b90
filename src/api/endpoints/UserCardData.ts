import type { Shape } from '@/api/fitToShape';
import type { Id } from '@/api/replies';
import type { AccountType } from '@/common/enums';
import { type VerificationStatusData, verificationStatusShape } from './VerificationStatusData';

/** A person or a business, as shown on ads, seller pages and reviews. */
export type UserCardData = {
  id: Id;
  name?: string;
  avatar?: string;
  /** 1: a business logo. */
  avatartype?: number;
  since?: string;
  short_desc?: string;
  /** 0 to 5, with fractions. */
  rating?: number;
  rating_count?: number;
  account_type?: AccountType;
  isVerified?: boolean | number;
  business_verified?: boolean | number;
  verification_status?: VerificationStatusData;
  /** How fast the person answers, 1 to 8. */
  responseLevel?: number;
  isBusinessUser?: boolean | number;
};

export const userCardShape: Shape<UserCardData> = { verification_status: verificationStatusShape };
