/*
 * Draws the verified icon as a small button without text. The account type picks both the spoken
 * label and the colour, so a screen reader still tells companies from persons.
 */
import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { AccountType } from '@/common/enums';
import { CAction } from '@/ui/buttons/CAction';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { isBusinessAccount } from './isAccountVerified';
import { getVerifiedChipIconColor } from './verifiedChipColors';
import { VerifiedIcon } from './VerifiedIcon';

type VerifiedBadgeProps = {
  accountType?: AccountType;
  /** Without it, a press goes to the row around the badge. */
  onPress?: () => void;
  /**
   * If left out, `VerifiedIcon` applies its own default of 20.
   */
  size?: number;
  /**
   * Goes to the pressable frame, whereas `iconStyle` reaches the icon inside it.
   */
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ViewStyle>;
};

/** The verified mark beside a name. */
export function VerifiedBadge({ accountType, onPress, size, style, iconStyle }: VerifiedBadgeProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  // A missing type becomes NaN in `isBusinessAccount`, which equals nothing, so the badge then
  // looks like a person's.
  const isBusiness = isBusinessAccount(accountType);

  return (
    <CAction
      accessibilityLabel={t(isBusiness ? 'verified_company' : 'verified')}
      hitSlop={10}
      onPress={onPress}
      style={[styles.frame, style]}
    >
      <VerifiedIcon size={size} iconColor={getVerifiedChipIconColor(isBusiness, false, colors)} style={iconStyle} />
    </CAction>
  );
}

const styles = StyleSheet.create({ frame: { borderRadius: 10, padding: 2 } });
