/*
 * Picks the colours of verified marks by account type and validity.
 */
import type { ThemeColors } from '@/ui/theme/theme';

/** Only a company's mark can be invalid; it is then grey in both themes. */
type ChipColor = (isBusiness: boolean, isInvalid: boolean, colors: ThemeColors) => string;

/**
 * Persons are handled first, so `isInvalid` has no effect on them: `(false, true)` still gives
 * `bgSuccess`. The two functions below follow the same order.
 */
export const getVerifiedChipBackgroundColor: ChipColor = (isBusiness, isInvalid, colors) => {
  if (!isBusiness) return colors.bgSuccess;
  return isInvalid ? '#F3F3F3' : colors.bgVerifiedBusiness;
};

export const getVerifiedChipIconColor: ChipColor = (isBusiness, isInvalid, colors) => {
  if (!isBusiness) return colors.accentMalachite;
  return isInvalid ? '#BABBC6' : colors.indigo200;
};

export const getVerifiedChipTextColor: ChipColor = (isBusiness, isInvalid, colors) => {
  if (!isBusiness) return colors.text100;
  return isInvalid ? colors.systemBlack : '#1A1D3E';
};
