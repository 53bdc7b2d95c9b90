/*
 * Lets a person put together a bundle, see its price and pay for it. useBundleChoice holds the
 * selected fields and the prices the server gives for them; each pick goes back through choose.
 * The price derived from these decides whether the payment options and the button appear, and
 * usePurchase carries out the payment. Once it is bought, the screen closes and the opener is told
 * through onClose.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { AddBundleForm } from '@/api/endpoints/AddBundleForm';
import type { CategoryTree } from '@/api/endpoints/AppInitData';
import { useLazyBuyBundleQuery } from '@/api/endpoints/bundles';
import { formatCurrency } from '@/common/money';
import { NavBarKeyboardAwareScrollView } from '@/frames/NavBarKeyboardAwareScrollView';
import { PageCloseButton } from '@/frames/header/PageCloseButton';
import { keepFocus } from '@/platform/keepFocus';
import { whenInFront } from '@/routing/whenInFront';
import { useRouteParams } from '@/routing/useRouteParams';
import { PaymentError } from '@/screens/wallet/terms/PaymentError';
import { PaymentProcessing } from '@/screens/wallet/terms/PaymentProcessing';
import { PurchaseOptionsBlock } from '@/screens/wallet/terms/PurchaseOptionsBlock';
import { usePurchase } from '@/screens/wallet/paying/usePurchase';
import { BUNDLE } from '@/store/purchasesSlice';
import { FormButton } from '@/ui/buttons/FormButton';
import { KButton } from '@/ui/buttons/KButton';
import { KText } from '@/ui/text/KText';
import { SpokenText } from '@/ui/text/SpokenText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { BundleFields } from './BundleFields';
import { categoryOf, priceOf, validityOf } from './bundleRules';
import { DiscountBanner } from './DiscountBanner';
import { useBundleChoice } from './useBundleChoice';

type BundlePurchaseProps = { form: AddBundleForm; categories?: CategoryTree };

export function BundlePurchase({ form, categories }: BundlePurchaseProps) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  // The button's distance from the bottom of the screen: a safe area of 34 gives 40, and none
  // gives 30. The scroll padding uses the same value plus 72, so the two move together.
  const edge = Math.max(30, bottom + 6);
  // The screen may be opened without params; the empty object keeps the destructuring from
  // throwing then.
  const { onClose } = useRouteParams<'AddBundleScreen'>() ?? {};
  const [buyBundle] = useLazyBuyBundleQuery();
  const { choice, prices, subCategories, isPricing, hasFailed, choose, askAgain } = useBundleChoice(form, categories);
  // After a failed request the price is dropped, even if prices still holds earlier figures, so
  // nothing can be paid on an outdated one. The checks below compare with undefined, so a price of
  // 0 still shows the button.
  const price = hasFailed ? undefined : priceOf(prices, choice, subCategories);
  const scrollView = useRef<ScrollView>(null);

  // The whole choice is passed along with the price. Reloading the offer uses askAgain, the same
  // call as the "try again" button.
  const { pay, options, error, isProcessing } = usePurchase({
    what: BUNDLE,
    choice,
    screen: 'AddBundleScreen',
    price,
    // Fields that were never chosen are filled in, the counts with 0, so the request has all four
    // values. The category comes from categoryOf, which looks at the subcategories as well as the
    // choice.
    buy: () =>
      buyBundle({
        category: categoryOf(choice, subCategories) ?? '',
        number_of_postings: choice.number_of_postings ?? 0,
        number_of_renewals: choice.number_of_renewals ?? 0,
        number_of_republishes: choice.number_of_republishes ?? 0,
      }),
    errorIn: 'body',
    reloadOffer: askAgain,
    // The payment may finish while another screen covers this one. The opener then hears of it at
    // once through onClose(true), and this screen closes in the whenInFront callback. onClose can
    // therefore run twice for one purchase, the second time without an argument, and openers must
    // cope with both calls.
    onBought: () => {
      if (!navigation.isFocused()) onClose?.(true);
      whenInFront(navigation, () => {
        // Going back comes first, so the opener's callback runs when this screen has already been
        // told to leave.
        navigation.goBack();
        onClose?.();
      });
    },
  });

  // The error is at the end of the page, behind the button.
  useEffect(() => {
    // The ref is empty until the scroll view is mounted, hence the optional call.
    if (error) scrollView.current?.scrollToEnd();
  }, [error]);

  // The fields get the form with its subcategories replaced by those from useBundleChoice, so that
  // dropdown follows the chosen category. The pay button is a sibling of the scroll view, not part
  // of it, and so stays in place while the content scrolls. While a new price is being fetched the
  // button is disabled, so a press can't pay on a figure that is about to change.
  return (
    <View style={styles.page}>
      <NavBarKeyboardAwareScrollView
        ref={scrollView}
        leftHeaderComponent={<View />}
        rightComponent={<PageCloseButton />}
        extraScrollHeight={60}
        enableResetScrollToCoords
        needExtraTabBarHeight={false}
        keyboardShouldPersistTaps="handled"
        // Leaves room for the button, which lies over the content.
        contentContainerStyle={[styles.content, { paddingBottom: edge + 72 }]}
      >
        {!!form.info && (
          <KText type="p-md" style={styles.info}>
            {form.info}
          </KText>
        )}
        <BundleFields
          form={{ ...form, sub_categories: subCategories }}
          choice={choice}
          hints={prices.hints}
          onChoose={choose}
        />
        {!!prices.discount_banner_title && (
          <DiscountBanner
            title={prices.discount_banner_title}
            description={prices.discount_banner_message}
            style={styles.banner}
          />
        )}
        {hasFailed && (
          <View>
            <SpokenText type="p-md" style={styles.failure}>
              {t('server_error')}
            </SpokenText>
            <KButton type="highlight" title={t('try_again')} onPress={askAgain} />
          </View>
        )}
        {price !== undefined && (
          <PurchaseOptionsBlock
            {...options}
            validFor={validityOf(prices)}
            hidePurchaseBundleButton
            hidePaymentMethodSelection
            noAvailableActiveBundle
          />
        )}
        <PaymentError error={error} style={styles.error} />
      </NavBarKeyboardAwareScrollView>
      {price !== undefined && (
        <View style={[styles.pay, { bottom: edge }]} {...keepFocus}>
          <FormButton label={`${t('pay')} (${formatCurrency(price)})`} isDisabled={isPricing} onPress={pay} />
        </View>
      )}
      {isProcessing && <PaymentProcessing />}
    </View>
  );
}

/**
 * The pay style has no bottom of its own: it depends on the safe area and is added where the
 * button is drawn.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    page: { flex: 1 },
    content: { paddingHorizontal: 20 },
    info: { color: colors.text200, marginTop: 8, marginBottom: 20 },
    banner: { marginBottom: 32 },
    error: { marginTop: 24, textAlign: 'center' },
    failure: { color: colors.text200, textAlign: 'center' },
    pay: { position: 'absolute', left: 20, right: 20 },
  });
