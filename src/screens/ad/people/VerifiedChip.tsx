/*
 * Fills a `Chip` with the verified icon, a translated text and colours for the account type. The
 * three colour functions get the same two flags, which keeps background, text and icon in one
 * matching set.
 */
import { useTranslation } from 'react-i18next';
import type { StyleProp, ViewStyle } from 'react-native';
import type { AccountType } from '@/common/enums';
import { Chip } from '@/ui/buttons/Chip';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { isBusinessAccount } from './isAccountVerified';
import {
  getVerifiedChipBackgroundColor,
  getVerifiedChipIconColor,
  getVerifiedChipTextColor,
} from './verifiedChipColors';
import { VerifiedIcon } from './VerifiedIcon';

type VerifiedChipProps = {
  accountType?: AccountType;
  /**
   * Handed to the chip unchanged; the chip opens no dialog by itself.
   */
  onPress?: () => void;
  /** For a company whose verification is no longer valid. */
  isVerifiedBadgeInvalid?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The verified mark with a text. */
export function VerifiedChip({ accountType, onPress, isVerifiedBadgeInvalid = false, style }: VerifiedChipProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  // Also decides whether `isVerifiedBadgeInvalid` matters: the colour functions ignore it for
  // persons, and for companies it changes the colours while the text stays `verified_company`.
  const isBusiness = isBusinessAccount(accountType);

  return (
    <Chip
      onPress={onPress}
      style={style}
      config={{
        backgroundColor: getVerifiedChipBackgroundColor(isBusiness, isVerifiedBadgeInvalid, colors),
        textColor: getVerifiedChipTextColor(isBusiness, isVerifiedBadgeInvalid, colors),
        text: t(isBusiness ? 'verified_company' : 'verified'),
        icon: <VerifiedIcon iconColor={getVerifiedChipIconColor(isBusiness, isVerifiedBadgeInvalid, colors)} />,
      }}
    />
  );
}
