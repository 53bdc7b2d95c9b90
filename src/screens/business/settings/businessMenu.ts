import type { BusinessSettingsGroup } from '@/api/endpoints/BusinessSettingsMenuData';
import { BusinessVerificationStatus, VerificationType } from '@/common/enums';

const isVerification = (name?: string) => name === VerificationType.COMPANY_VERIFICATION;

/**
 * A group's rows, ready to draw. `isLast` marks the last row, leaving out that of the company's verification until the
 * company is approved.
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
