import type { Shape } from '@/api/fitToShape';
import type { BusinessVerificationStatus } from '@/common/enums';

export type BusinessVerificationRowInfo = {
  type?: BusinessVerificationStatus;
  title?: string;
  subtitle?: string;
  /** Either of these says that an earlier approval no longer holds. */
  show_subtitle?: boolean | number | string;
  isVerifiedBadgeInvalid?: boolean | number;
  rejection_reasons?: string[];
};

type BusinessSettingsRow = {
  value?: { name?: string; label?: string };
  /** Only in the row for the company's verification. */
  info?: BusinessVerificationRowInfo;
};

export type BusinessSettingsGroup = {
  list?: BusinessSettingsRow[];
  /** A note under the group. */
  info?: string;
};

export type BusinessSettingsMenuData = { title?: string; options?: BusinessSettingsGroup[] };

export const businessSettingsMenuShape: Shape<BusinessSettingsMenuData> = {
  options: [{ list: [{ value: {}, info: { rejection_reasons: [] } }] }],
};
