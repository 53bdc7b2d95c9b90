/*
 * Draws one radio card for each plan on offer, with its discount, price and features. It keeps no
 * state: a press reports the plan through `onChoose`, and the parent's new `plan` moves the mark.
 * When `days` changes, all the cards show their prices for that duration.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { PromotionComboInfo } from '@/api/endpoints/PromotionComboInfo';
import { ComboPlans, type Duration } from '@/common/enums';
import { formatCurrency, readPrice } from '@/common/money';
import { CAction } from '@/ui/buttons/CAction';
import { StarBulletPoint } from '@/ui/rows/StarBulletPoint';
import { KText } from '@/ui/text/KText';
import type { Theme, ThemeColors } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useStyles } from '@/ui/theme/useStyles';
import { plansOf } from './comboRules';

const { TOP_BOOST, FULL_BOOST, ULTIMATE_BOOST } = ComboPlans;

/**
 * Each plan has what the smaller ones have and one thing more: the top boost one feature, the full
 * boost two, the ultimate boost all three. `text` is a translation key; `as const` keeps its
 * literal type for `t`, while `satisfies` still checks the plans.
 */
const features = [
  { text: 'add_to_top', plans: [TOP_BOOST, FULL_BOOST, ULTIMATE_BOOST] },
  { text: 'place_homepage', plans: [FULL_BOOST, ULTIMATE_BOOST] },
  { text: 'add_label_title', plans: [ULTIMATE_BOOST] },
] as const satisfies { text: string; plans: ComboPlans[] }[];

/**
 * Theme colours by percentage. Object keys are strings, so a discount of 20 is found as `'20'`.
 * Another value, such as 5, has no entry: its badge is still shown, but without a background and
 * with the normal text colour. `Partial` makes the compiler insist on that case.
 */
const discountColors: Partial<Record<string, keyof ThemeColors>> = {
  20: 'accentMalachite',
  15: 'textBrand',
  10: 'accentIndigo',
};

/**
 * `days` only selects which price is shown; it cannot be changed from here.
 */
type PaidPlansProps = {
  offer: PromotionComboInfo;
  plan: ComboPlans;
  days: Duration;
  onChoose: (plan: ComboPlans) => void;
};

/** The plans to choose from: what each includes, and its price for the chosen number of days. */
export function PaidPlans({ offer, plan: chosen, days, onChoose }: PaidPlansProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const styles = useStyles(makeStyles);

  return (
    <View accessibilityRole="radiogroup" style={styles.plans}>
      {plansOf(offer).map((plan) => {
        // Takes the name and discount off, so that `prices` can be looked up by duration.
        // `plansOf` has already dropped plans without an entry; the empty object satisfies the
        // type.
        const { name, discount, ...prices } = offer[plan] ?? {};
        // Without a discount the lookup uses an empty key and finds no colour, and the badge is
        // left out below.
        const discountColor = discountColors[discount ?? ''];
        return (
          <CAction
            key={plan}
            accessibilityRole="radio"
            aria-checked={plan === chosen}
            onPress={() => onChoose(plan)}
            style={[styles.plan, plan === chosen && styles.chosen]}
          >
            <View style={styles.head}>
              <KText type="p-md" style={styles.name}>
                {name}
              </KText>
              {!!discount && (
                <View style={[styles.discount, discountColor && { backgroundColor: colors[discountColor] }]}>
                  <KText type="p-xs" style={{ color: discountColor ? colors.textButton : colors.text100 }}>
                    {t('save_percent', { percent: discount })}
                  </KText>
                </View>
              )}
            </View>
            <KText type="h-lg" style={styles.price}>
              {formatCurrency(readPrice(prices[days]))}
            </KText>
            {features.map(({ text, plans }) => {
              // `some` is used because `includes` on these constant tuples accepts only their own
              // members, and `plan` can be any plan. Features that a plan lacks stay in the list,
              // only paler, so the cards can be compared line by line.
              const isIncluded = plans.some((one) => one === plan);
              return (
                <View key={text} style={styles.feature}>
                  <StarBulletPoint color={isIncluded ? colors.text100 : colors.text300} style={styles.star} />
                  <KText type="p-sm" style={[styles.name, !isIncluded && styles.missing]}>
                    {t(text)}
                  </KText>
                </View>
              );
            })}
          </CAction>
        );
      })}
    </View>
  );
}

/**
 * `chosen` changes nothing but the background, so the cards keep their size and place when another
 * one is picked.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    plans: { padding: 4, borderRadius: 16, backgroundColor: colors.controlDefault },
    plan: { padding: 12, gap: 4, borderRadius: 12 },
    chosen: { backgroundColor: colors.bgPrimary },
    head: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', gap: 8 },
    name: { flexShrink: 1, color: colors.text100 },
    price: { color: colors.text100 },
    discount: { paddingHorizontal: 8, paddingVertical: 2, borderRadius: 8 },
    feature: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    star: { width: 12, height: 12, marginTop: 0 },
    missing: { color: colors.text400 },
  });
