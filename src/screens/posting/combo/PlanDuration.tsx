/*
 * Lets people set the days and the highlighting, and passes each change up as a part of the
 * choice. The sample below is drawn from the same `choice`, so it follows at once, also when the
 * plan is changed elsewhere.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ComboPlans } from '@/common/enums';
import { SegmentedControl } from '@/ui/fields/SegmentedControl';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { CheckRow } from './CheckRow';
import { type ComboChoice, durations } from './comboRules';
import { SampleResults, type SampleResultsProps } from './SampleResults';

/**
 * Leaves out the two flags that are derived from the plan here. What remains, `item` and `label`,
 * is passed through to the sample untouched.
 */
type PlanDurationProps = Omit<SampleResultsProps, 'isHighlighted' | 'hasLabel'> & {
  choice: ComboChoice;
  onChange: (change: Partial<ComboChoice>) => void;
};

/** The choice of days and highlighting, with a sample of how the ad will look. */
export function PlanDuration({ choice, onChange, ...sample }: PlanDurationProps) {
  const { plan, days, isHighlighted } = choice;
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  // The top boost has no highlighting to offer: its tick box is hidden, and the sample ignores
  // `isHighlighted`.
  const hasBonus = plan !== ComboPlans.TOP_BOOST;

  // The control works with positions, so titles, `selectedIndex` and the press must all use the
  // order of `durations`. Position 2, for example, stands for 14 days.
  return (
    <View style={styles.card}>
      <KText type="h-sm" style={styles.text}>
        {t('promote_for')}
      </KText>
      <SegmentedControl
        options={durations.map((count) => ({ title: `${count} ${t('days')}` }))}
        selectedIndex={durations.indexOf(days)}
        onOptionPress={(index) => onChange({ days: durations[index] })}
        widthDiff={72}
      />
      {hasBonus && (
        <View>
          <KText type="h-sm" style={styles.text}>
            {t('bonus')}
          </KText>
          <CheckRow isChecked={isHighlighted} onPress={() => onChange({ isHighlighted: !isHighlighted })}>
            <KText type="p-md" style={styles.text}>
              {t('highlight_ad')}
            </KText>
          </CheckRow>
        </View>
      )}
      <SampleResults
        {...sample}
        isHighlighted={hasBonus && isHighlighted}
        hasLabel={plan === ComboPlans.ULTIMATE_BOOST}
      />
    </View>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    card: { gap: 12, padding: 16, borderRadius: 16, backgroundColor: colors.controlDefault },
    text: { flexShrink: 1, color: colors.text100 },
  });
