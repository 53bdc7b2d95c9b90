import type { Shape } from '@/api/fitToShape';
import type { AccountType } from '@/common/enums';
import type { ItemCardData } from './ItemCardData';
import { type VerificationStatusData, verificationStatusShape } from './VerificationStatusData';

export type Saved = {
  id: number | string;
  user_note?: string | null;
  /** What is new since the person last looked; the server sends it as text with a "+". */
  num_new?: number | string;
};

export type SavedAd = ItemCardData & Saved;

export type SavedSearch = Saved & {
  /** Sent to the server to set `num_new` back to 0. */
  real_id?: number | string;
  title?: string;
  subtitle?: string;
  params?: Record<string, unknown>;
};

export type SavedUser = Saved & {
  name?: string;
  avatar?: string;
  /** 1 is a business logo. */
  avatar_type?: number;
  /** Anything but 0: the seller is gone. */
  status?: number;
  rating?: number | string;
  num_ads?: number | string;
  account_type?: AccountType;
  isVerified?: boolean;
  verification_status?: VerificationStatusData;
};

export const savedSearchShape: Shape<SavedSearch> = { params: { '*': 'any' } };
export const savedUserShape: Shape<SavedUser> = { verification_status: verificationStatusShape };
