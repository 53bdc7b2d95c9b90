import type { Shape } from '@/api/fitToShape';
import type { Id } from '@/api/replies';
import type { AccountType } from '@/common/enums';

/** An account type, and its price. */
export type AccountPlan = {
  id: Id;
  label?: string;
  description?: string;
  benefits_headline?: string;
  benefits?: string[];
  /** In dram; a plan without a price is free. */
  price?: number;
  /** Such as "30 days". */
  valid_for?: string;
  value?: AccountType;
  is_available_to_buy?: boolean | number;
  action_text?: string;
};

export type AccountTypeForm = { screen_title?: string; info?: string; options?: AccountPlan[] };

export const accountTypeFormShape: Shape<AccountTypeForm> = { options: [{ benefits: [] }] };
