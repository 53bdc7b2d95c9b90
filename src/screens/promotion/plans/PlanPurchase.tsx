/*
 * Sells an account plan inside the sheet. The plan's current data feed usePurchase, whose pay
 * action, options, error and processing state drive the layout. `buy` notes which plan it sends in
 * a variable of the module, and `onBought` closes the sheet and applies the noted plan, so the two
 * work together even if the component shows another plan by then.
 */
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { AccountPlan } from '@/api/endpoints/AccountTypeForm';
import { useChangeAccountTypeMutation, useGetAccountTypeFormQuery } from '@/api/endpoints/user';
import { keepFocus } from '@/platform/keepFocus';
import type { Navigation } from '@/routing/openRoute';
import { PaymentError } from '@/screens/wallet/terms/PaymentError';
import { PaymentProcessing } from '@/screens/wallet/terms/PaymentProcessing';
import { PurchaseOptionsBlock } from '@/screens/wallet/terms/PurchaseOptionsBlock';
import { usePurchase } from '@/screens/wallet/paying/usePurchase';
import { KButton } from '@/ui/buttons/KButton';
import { KBottomSheetScrollView } from '@/ui/sheets/KBottomSheetScrollView';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { applyPlan } from './applyPlan';

/** The plan that was ordered: if the reply got lost, the sheet may show another one once the purchase is known. */
let sentPlan: AccountPlan['value'];

export function PlanPurchase({ plan, onBought }: { plan: AccountPlan; onBought: () => void }) {
  const { data: form, refetch } = useGetAccountTypeFormQuery({});
  // The plan in the form wins over the prop, as `refetch` renews the form and not the prop. The
  // prop is used while the form isn't loaded, or if it no longer lists the plan.
  const { id, value, price, valid_for, label, action_text } =
    form?.options?.find((offered) => offered.id === plan.id) ?? plan;
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const navigation = useNavigation<Navigation>();
  const [changeAccountType] = useChangeAccountTypeMutation();

  const { pay, options, error, isProcessing } = usePurchase({
    what: 'plan',
    choice: id,
    screen: 'accountUpgrade',
    postId: id,
    price,
    reloadOffer: refetch,
    buy: () => {
      // Noted before the request goes out, so that the plan is known even if no reply arrives.
      sentPlan = value;
      const body = new FormData();
      // Without this check, a missing value would be sent as the text 'undefined'.
      if (value !== undefined) body.append('accountType', String(value));
      return changeAccountType({ body });
    },
    // An empty reply marks a purchase whose own reply got lost: `{}` has 0 keys, so applyPlan gets
    // no navigation, while a reply with at least one key passes it on.
    onBought: (reply) => {
      onBought();
      // After a lost reply the plans stay open, and show which one is active.
      applyPlan(sentPlan, Object.keys(reply).length ? navigation : undefined);
    },
  });

  // PaymentProcessing stands beside the scroll view and not in it, so it doesn't scroll away with
  // the content.
  return (
    <View>
      <KBottomSheetScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        style={styles.page}
        contentContainerStyle={styles.content}
      >
        <KText type="h-xl" accessibilityRole="header" style={styles.title}>
          {`${action_text || t('upgrade')} ${label ?? ''}`}
        </KText>
        <PurchaseOptionsBlock {...options} validFor={valid_for} hidePaymentMethodSelection isBottomSheetInput />
        <PaymentError error={error} style={styles.error} />
        <View style={styles.pay} {...keepFocus}>
          <KButton type="primary" title={t('pay')} numberOfLines={1} onPress={pay} />
        </View>
      </KBottomSheetScrollView>
      {isProcessing && <PaymentProcessing />}
    </View>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    page: { backgroundColor: colors.bgPrimary },
    content: { padding: 24, paddingTop: 0 },
    title: { marginTop: 6, marginBottom: 28, color: colors.text100 },
    error: { marginTop: 24, textAlign: 'center' },
    pay: { marginTop: 24 },
  });
