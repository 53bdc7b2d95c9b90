import type { BusinessSettingsGroup } from '@/api/endpoints/BusinessSettingsMenuData';
import { BusinessVerificationStatus, VerificationType } from '@/common/enums';

const isVerification = (name?: string) => name === VerificationType.COMPANY_VERIFICATION;

/**
 * The rows of a group. Until the company is approved, the row with its verification doesn't count as the last one
 * (`isLast`).
 */
export function layOutGroup({ list = [] }: BusinessSettingsGroup) {
  const last = list.findLastIndex(
    ({ value, info }) => !isVerification(value?.name) || info?.type === BusinessVerificationStatus.APPROVED,
  );
  return list.map(({ value: { name = '', label = '' } = {}, info }, index) => ({
    name,
    label,
    /** Set for the row that shows a company's verification instead of opening a screen. */
    company: isVerification(name) ? (info ?? {}) : undefined,
    isFirst: index === 0,
    isLast: index === last,
  }));
}

export type BusinessMenuRow = ReturnType<typeof layOutGroup>[number];
