/*
 * Draws a radio button with its label on the left and the price on the right. It holds no choice
 * of its own: a press hands `name` to `onSelect`, and the parent answers with a new `isSelected`.
 * For one option to be marked at a time, the parent must derive `isSelected` of its options from
 * the same state.
 */
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { RenewPurchaseMethodEnum } from '@/common/enums';
import { KRadioButton } from '@/ui/fields/KRadioButton';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { InfoTooltipButton } from '@/ui/tooltips/InfoTooltipButton';

type PurchaseMethodProps = {
  name: RenewPurchaseMethodEnum;
  label: string;
  isSelected: boolean;
  onSelect: (name: RenewPurchaseMethodEnum) => void;
  tooltipText?: string;
  /** Shown in place of `price`. */
  priceComponent?: ReactNode;
  price?: string;
  /** When the bundle that pays expires. */
  bundleExpirationDate?: string;
};

/** One way to pay for a renewal, now or later, and what it costs. Needs a `TooltipProvider` around it. */
export function PurchaseMethod({
  name,
  label,
  isSelected,
  onSelect,
  tooltipText,
  priceComponent,
  price,
  bundleExpirationDate,
}: PurchaseMethodProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();

  // The left column takes the width that the price leaves over. `priceComponent` gives way to
  // `price` when it is null or undefined. The tooltip button appears when there is an expiry date.
  return (
    <View style={styles.row}>
      <View style={styles.choice}>
        <KRadioButton
          size="md"
          label={label}
          value={isSelected}
          onCheck={() => onSelect(name)}
          tooltipText={tooltipText}
        />
      </View>
      <View style={styles.price}>
        {priceComponent ?? (
          <KText type="p-sm" style={{ color: colors.text100, lineHeight: 18 }}>
            {price}
          </KText>
        )}
        {!!bundleExpirationDate && (
          <InfoTooltipButton accessibilityLabel={t('expires_in')} text={`${t('expires_in')} ${bundleExpirationDate}`} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  choice: { flex: 1 },
  price: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
