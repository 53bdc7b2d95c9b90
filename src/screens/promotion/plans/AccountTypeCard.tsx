/*
 * Shows an account plan as a card with its name, benefits that fold in and out, and its price. The
 * position among the plans gives the colours, the user in the store tells whether the plan is the
 * current one, and the folding is the card's own state. The card sells nothing itself: its button
 * calls `onGet`, and the parent goes on from there.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { LayoutAnimation, StyleSheet, View } from 'react-native';
import type { AccountPlan } from '@/api/endpoints/AccountTypeForm';
import { AccountType } from '@/common/enums';
import { formatCurrency } from '@/common/money';
import { useAppSelector } from '@/store/hooks';
import { CAction } from '@/ui/buttons/CAction';
import { KButton } from '@/ui/buttons/KButton';
import { DropDownChevronIcon } from '@/ui/icons/DropDownChevronIcon';
import { StarBulletPoint } from '@/ui/rows/StarBulletPoint';
import { KText } from '@/ui/text/KText';
import type { Theme, ThemeColors } from '@/ui/theme/theme';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { useStyles } from '@/ui/theme/useStyles';

/**
 * Holds names of theme colours, not the colours themselves, so a look follows the theme in use.
 * Without `button`, the button keeps the background of its primary type.
 */
type Look = Record<'background' | 'accent', keyof ThemeColors> & { button?: keyof ThemeColors };

/**
 * The order counts, as a card finds its look by position: index 0 gets the argentina colours and
 * index 1 the indigo ones.
 */
const looks: Look[] = [
  { background: 'argentina300', accent: 'argentina100', button: 'argentina200' },
  { background: 'indigo300', accent: 'indigo100', button: 'indigo200' },
];
/**
 * For positions beyond the list above, so from index 2 on.
 */
const plainLook: Look = { background: 'bgSecondary', accent: 'text100' };

type AccountTypeCardProps = {
  plan: AccountPlan;
  /** The position among the plans, which decides the colours. */
  index: number;
  onGet: () => void;
};

export function AccountTypeCard({ plan, index, onGet }: AccountTypeCardProps) {
  // A plan without a price counts as 0, which shows it as free and leaves out the button.
  const { label, description, benefits = [], benefits_headline, price = 0, valid_for, value, action_text } = plan;
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const styles = useStyles(makeStyles);
  // Compared as text, so that 2 and '2' are the same type. As the selector returns a boolean,
  // other changes to the user don't redraw the card.
  const isCurrent = useAppSelector(({ user }) => String(user.account_type) === String(value));
  // The business plan starts open and the others folded. This is just the initial state, so a
  // later change of `value` neither opens nor folds the card.
  const [isOpen, setIsOpen] = useState(Number(value) === AccountType.BUSINESS);
  const look = looks[index] ?? plainLook;
  const accent = { color: colors[look.accent] };

  const toggle = () => {
    // Applies to the next layout change, so it has to come before the state is set.
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setIsOpen(!isOpen);
  };

  // The button needs a price above 0 and `is_available_to_buy`: a plan for 5000 that isn't
  // available shows its price without a button. Being the current plan only replaces the validity
  // text and doesn't hide the button. Benefits are keyed by their position, as they are plain
  // texts without ids.
  return (
    <View style={[styles.card, { backgroundColor: colors[look.background] }]}>
      <KText type="h-xl" accessibilityRole="header" style={accent}>
        {label}
      </KText>
      <KText type="p-xs" style={styles.description}>
        {description}
      </KText>
      <CAction accessibilityRole="button" aria-expanded={isOpen} onPress={toggle} style={styles.header}>
        <KText type="h-sm" style={[styles.headline, accent]}>
          {benefits_headline}
        </KText>
        <DropDownChevronIcon
          width={32}
          height={32}
          color={colors[look.accent]}
          style={isOpen && { transform: [{ rotate: '180deg' }] }}
        />
      </CAction>
      {isOpen && (
        <View style={styles.benefits}>
          {benefits.map((benefit, i) => (
            <View key={i} style={styles.benefit}>
              <StarBulletPoint color={colors[look.accent]} />
              <KText type="p-xs" style={styles.benefitText}>
                {benefit}
              </KText>
            </View>
          ))}
        </View>
      )}
      <View style={styles.offer}>
        <View style={styles.terms}>
          <KText type="display-xl" style={styles.text}>
            {price ? formatCurrency(price) : t('free')}
          </KText>
          <KText type="p-md" style={styles.text}>
            {isCurrent ? t('current_plan') : valid_for}
          </KText>
        </View>
        {price > 0 && !!plan.is_available_to_buy && (
          <KButton
            type="primary"
            title={action_text || t('upgrade')}
            style={[styles.button, look.button && { backgroundColor: colors[look.button] }]}
            onPress={onGet}
          />
        )}
      </View>
    </View>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    card: { padding: 20, borderRadius: 20 },
    text: { color: colors.text100 },
    description: { marginTop: 4, color: colors.text200 },
    header: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 20 },
    headline: { flex: 1 },
    benefits: { gap: 12, paddingVertical: 8 },
    benefit: { flexDirection: 'row', gap: 8 },
    benefitText: { flex: 1, color: colors.text100 },
    offer: {
      flexDirection: 'row',
      // If both don't fit in one row, the button goes below, so that the price stays whole.
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: 12,
      marginTop: 20,
    },
    terms: { flexShrink: 1 },
    button: { paddingHorizontal: 24, paddingVertical: 14 },
  });
