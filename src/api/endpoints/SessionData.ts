import type { Shape } from '@/api/fitToShape';
import type { Id } from '@/api/replies';
import type { AccountType } from '@/common/enums';
import type { Language } from '@/i18n/languages';
import { type VerificationStatusData, verificationStatusShape } from './VerificationStatusData';

/** The reply to a sign-in: the session's token and the person. It is stored as it comes. */
export type SessionData = {
  userToken: string | null;
  /** The language's code, or the server's number for it; `getLanguageIndex` reads both. */
  language: Language | number;
  /** The profile, or `[]` if there is none. */
  data: { id?: Id; email?: string };
  /** Bounds of a wallet top-up, in dram. */
  payments: { minAmount: number; maxAmount: number };
  id?: Id;
  name?: string;
  email?: string;
  avatar?: string;
  account_type?: AccountType;
  rules_accepted?: number | boolean;
  verification_status?: VerificationStatusData;
  isVerified?: boolean;
  imID_data?: unknown;
  /** Why the account's company was refused. */
  rejection_reasons?: string[];
};

export const sessionShape: Shape<SessionData> = {
  data: {},
  payments: {},
  verification_status: verificationStatusShape,
  imID_data: 'any',
  rejection_reasons: [],
};
