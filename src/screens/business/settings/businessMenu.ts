import type { BusinessSettingsGroup } from '@/api/endpoints/BusinessSettingsMenuData';
import { BusinessVerificationStatus, VerificationType } from '@/common/enums';

const isVerification = (name?: string) => name === VerificationType.COMPANY_VERIFICATION;

/** The rows of a group as they are drawn. The last one has no line under it; only an approved company stands as a row. */
export function layOutGroup({ list = [] }: BusinessSettingsGroup) {
  const last = list.findLastIndex(
    ({ value, info }) => !isVerification(value?.name) || info?.type === BusinessVerificationStatus.APPROVED,
  );
  return list.map(({ value: { name = '', label = '' } = {}, info }, index) => ({
    name,
    label,
    /** The row shows how far the company is, instead of leading on. */
    company: isVerification(name) ? (info ?? {}) : undefined,
    isFirst: index === 0,
    isLast: index === last,
  }));
}

export type BusinessMenuRow = ReturnType<typeof layOutGroup>[number];
