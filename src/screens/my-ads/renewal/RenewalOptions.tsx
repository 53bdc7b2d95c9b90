/*
 * Draws the two choices of a renewal form, each only if the form offers it, and reports changes
 * through callbacks. It keeps no state: `position` and `count` come back as props after a change.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { createPromotionStyles } from '@/screens/promotion/widgets/createPromotionStyles';
import { KDropdown } from '@/ui/fields/KDropdown';
import { KInput } from '@/ui/fields/KInput';
import { KText } from '@/ui/text/KText';
import { useStyles } from '@/ui/theme/useStyles';
import { InfoTooltipButton } from '@/ui/tooltips/InfoTooltipButton';
import { readRenewChoices, type RenewChoice } from './renewRules';

type RenewalOptionsProps = RenewChoice & {
  /**
   * Takes the position in the list, not the server's value for the interval; 0 is "never".
   */
  chooseRepeat: (position: number) => void;
  /**
   * Takes the text as typed, since `RenewChoice` holds the count as a string.
   */
  chooseCount: (count: string) => void;
};

/** How often to renew the ad automatically, and how many times. */
export function RenewalOptions({ form, position, count, chooseRepeat, chooseCount }: RenewalOptionsProps) {
  const { t } = useTranslation();
  const styles = useStyles(createPromotionStyles);
  const { repeatLabels, countRange } = readRenewChoices(form);
  // Without this, a form that offers neither choice would leave an empty block.
  if (!repeatLabels.length && !countRange) return null;

  // `!!` keeps a length of 0 from being rendered, as React Native rejects bare numbers outside a
  // text element; `countRange` is an object or undefined and needs no such care. Spreading it
  // hands `minValue` and `maxValue` to the input: counts 1, 2 and 3 give a default of "1" and a
  // label ending in 3.
  return (
    <View style={styles.configBlock}>
      {!!repeatLabels.length && (
        <View>
          <View style={styles.tooltipContainer}>
            <KText type="h-xs" style={styles.autorenewText}>
              {t('auto_renew')}
            </KText>
            <InfoTooltipButton text={t('autoRenewal_description')} />
          </View>
          <KDropdown
            accessibilityLabel={t('auto_renew')}
            options={repeatLabels}
            value={position}
            onSelect={(_, next) => chooseRepeat(next)}
          />
        </View>
      )}
      {countRange && (
        <View>
          <View style={styles.tooltipContainer}>
            <KText type="h-xs" style={styles.renewalText}>
              {`${t('renewal_count')} / ${t('max')}\u00a0${countRange.maxValue}`}
            </KText>
            <InfoTooltipButton text={t('renewal_description')} />
          </View>
          <KInput
            {...countRange}
            type="number"
            defaultValue={`${countRange.minValue}`}
            value={count}
            onChangeText={chooseCount}
            enableClear={false}
            inputProps={{ keyboardType: 'numeric', accessibilityLabel: t('renewal_count') }}
            isBottomSheetInput
          />
        </View>
      )}
    </View>
  );
}
