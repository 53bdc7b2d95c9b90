/*
 * Sells the chosen service to the ad's owner. The choice supplies the offer, label, duration and
 * price; usePurchase turns them into a payment and returns the options, error and progress shown
 * here. After a successful payment, finish brings the local copies of the ad up to date and then
 * tells the parent, which replaces this page with the success page.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { reloadQuery } from '@/api/reloadQuery';
import type { PaidItemReply } from '@/api/endpoints/FullPaymentInfo';
import { itemApi } from '@/api/endpoints/item';
import { useLazyPayItemWalletQuery } from '@/api/endpoints/wallet';
import { PromotionType } from '@/common/enums';
import { RequestContent } from '@/frames/RequestContent';
import { logEvent } from '@/platform/analytics';
import { keepFocus } from '@/platform/keepFocus';
import { PaymentError } from '@/screens/wallet/terms/PaymentError';
import { PaymentProcessing } from '@/screens/wallet/terms/PaymentProcessing';
import { PurchaseOptionsBlock } from '@/screens/wallet/terms/PurchaseOptionsBlock';
import { usePurchase } from '@/screens/wallet/paying/usePurchase';
import { useAppDispatch } from '@/store/hooks';
import { updateActiveItemValue } from '@/store/myItemsListSlice';
import { KButton } from '@/ui/buttons/KButton';
import { buttonTitles } from './buttonTitles';
import { PromotionPage } from './PromotionPage';
import { getChanges, isRunning, lacksPhoto } from './promotionRules';
import { ServiceDetails } from './ServiceDetails';
import { ValidBlock } from './services/ValidBlock';
import type { PromotionChoice } from './usePromotionChoice';

type PromotionPurchaseProps = { choice: PromotionChoice; onBought: () => void };

/** The purchase of a service, for the ad's owner. */
export function PromotionPurchase({ choice, onBought }: PromotionPurchaseProps) {
  const { ad, service, canBuy, offer, labelId, label, durations, duration, price } = choice;
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const [payItemWallet] = useLazyPayItemWalletQuery();
  // A price of 0 counts as not for sale, which hides the payment options even if canBuy is true.
  const isForSale = canBuy && price > 0;
  // A missing photo disables the button but also keeps it on the page, even when nothing is for
  // sale.
  const hasNoPhoto = lacksPhoto(ad, service);
  // Only a label purchase needs a label; for the other services a missing labelId doesn't block
  // the button.
  const isLabelMissing = service === PromotionType.LABEL && !labelId;

  // The price in the reply is preferred for the log, and the shown price is used only if the reply
  // has none; a reported 0 is logged as 0. The updates are dispatched before onBought, because
  // onBought makes the parent unmount this component.
  const finish = ({ message }: PaidItemReply) => {
    logEvent('ecommerce_purchase', { value: message?.price ?? price, currency: 'AMD' });
    // Each changed field is patched separately into the owner's list, so the list shows the
    // promotion without being loaded again.
    for (const [paramName, value] of Object.entries(getChanges(service, label)))
      dispatch(updateActiveItemValue({ id: ad.id, paramName, value }));
    // The ad's page caches the ad under its id as text.
    dispatch(reloadQuery(itemApi.endpoints.getItemById, { id: String(ad.id) }));
    onBought();
  };

  // The name joins service and ad, such as "top 42" for ad 42, so purchases of two services for
  // one ad have different names. Label and duration are passed apart from it, as the choice within
  // that purchase.
  const { pay, options, error, isProcessing } = usePurchase({
    what: `${service} ${ad.id}`,
    choice: [labelId, duration],
    screen: 'promotion',
    postId: ad.id,
    price,
    // An absent label is passed as an explicit null, not left undefined.
    buy: () => payItemWallet({ type: service, id: ad.id, duration, labelId: labelId ?? null }),
    // The success flag and the error text both lie inside the reply's message; a reply without one
    // gives undefined in both places instead of throwing.
    isBought: ({ message }) => message?.success,
    errorOf: ({ message }) => message?.message,
    errorIn: 'body',
    reloadOffer: choice.request.refetch,
    onBought: finish,
  });

  // The key on RequestContent starts its content afresh for each service, so ServiceDetails needs
  // no key of its own here. ValidBlock appears for a running service only if no duration can be
  // bought, that is, if canBuy is false or durations is empty. The button stands outside
  // RequestContent, so its visibility depends on the price and the photo, not on how that request
  // is displayed.
  return (
    <>
      <PromotionPage choice={choice}>
        <RequestContent key={service} request={choice.request}>
          {() => (
            <>
              <ServiceDetails choice={choice} />
              {!(canBuy && durations.length) && isRunning(ad, service, offer, labelId) && (
                <View style={styles.part}>
                  <ValidBlock validUntil={offer?.valid_until} duration={offer?.expires} />
                </View>
              )}
              {isForSale && (
                <View style={styles.part}>
                  <PurchaseOptionsBlock {...options} hidePaymentMethodSelection />
                  <PaymentError type="h-sm" error={error} />
                </View>
              )}
            </>
          )}
        </RequestContent>
        {(isForSale || hasNoPhoto) && (
          <View style={styles.part} {...keepFocus}>
            <KButton
              type="primary"
              title={t(buttonTitles[service])}
              isDisabled={hasNoPhoto || isLabelMissing}
              onPress={pay}
            />
          </View>
        )}
      </PromotionPage>
      {isProcessing && <PaymentProcessing />}
    </>
  );
}

const styles = StyleSheet.create({ part: { gap: 12, marginTop: 24 } });
