/*
 * Shows an ad with its republishing options, takes the payment and ends in a success screen. The
 * offer comes from the parent and is split into price and bundle for `usePurchase`, which supplies
 * the options, the error and the `pay` handler of the button. After a purchase, `showInLists`
 * brings the stored ad up to date and sets `isDone`, which replaces the whole form. `isDone` is
 * never set back here, so another republishing needs a new mount.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Platform, StyleSheet, View } from 'react-native';
import { myItemsApi, type RepublishPriceData, type RepublishReply } from '@/api/endpoints/myItems';
import { refusalOf } from '@/api/refusalOf';
import { themedDrawing } from '@/ui/images/themedDrawing';
import { keepFocus } from '@/platform/keepFocus';
import { PostInfo } from '@/screens/promotion/widgets/PostInfo';
import { PromotionInfo } from '@/screens/promotion/widgets/PromotionInfo';
import { SuccessScreen } from '@/screens/promotion/widgets/SuccessScreen';
import { PaymentError } from '@/screens/wallet/terms/PaymentError';
import { PaymentProcessing } from '@/screens/wallet/terms/PaymentProcessing';
import { PurchaseOptionsBlock } from '@/screens/wallet/terms/PurchaseOptionsBlock';
import { usePurchase } from '@/screens/wallet/paying/usePurchase';
import { useAppDispatch } from '@/store/hooks';
import { activateItem, updateActiveItemValue } from '@/store/myItemsListSlice';
import { fromBundle, republishing } from '@/store/purchasesSlice';
import { KButton } from '@/ui/buttons/KButton';
import { KBottomSheetScrollView } from '@/ui/sheets/KBottomSheetScrollView';
import { type OwnAd, republishBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import RepublishInfoIcon from './republish_info.svg';
import Republished from './republished.svg';
import RepublishedDark from './republished_dark.svg';

/**
 * Created once, outside the component, so that React sees the same component type at every render.
 */
const RepublishIcon = themedDrawing(Republished, RepublishedDark);

type RepublishingProps = {
  item: OwnAd;
  isActive: boolean;
  offer: RepublishPriceData;
  /**
   * The new offer arrives through the `offer` prop; the promise only tells whether loading it
   * failed.
   */
  reloadOffer: () => Promise<{ error?: unknown }>;
  onClose: () => void;
};

/** The content of the republishing sheet for one ad. */
export function Republishing({ item, isActive, offer, reloadOffer, onClose }: RepublishingProps) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const styles = useStyles(makeStyles);
  const [isDone, setIsDone] = useState(false);
  const { republish_price: price, bundle_info: bundle } = offer;
  // True for a price of 5 with '0' available. Without a bundle, `Number(undefined)` is NaN and the
  // result is false; a price of 0 also gives false, so the button isn't disabled for a free
  // republishing.
  const isBundleEmpty = !!price && Number(bundle?.available) === 0;

  // Updates the stored ad from the reply, so that the lists needn't be loaded again to show the
  // change.
  const showInLists = ({ valid }: RepublishReply) => {
    // Comes before the loop, whose updates are meant for an active ad.
    if (!isActive) dispatch(activateItem({ id: item.id }));
    // Spreading a false or empty value adds nothing. An active ad whose reply has no `valid`
    // changes only `can_republish`; an inactive one with `valid` changes five fields. The expiry
    // flags are cleared only together with a new `valid`, so they don't contradict the stored
    // term.
    const changes = {
      can_republish: 0,
      ...(valid && { valid, is_expiring: 0, is_expired: 0 }),
      ...(!isActive && { can_renew: 0 }),
    };
    // The action takes one field at a time, hence a dispatch for each entry.
    for (const [paramName, value] of Object.entries(changes))
      dispatch(updateActiveItemValue({ id: item.id, paramName, value }));
    // The sheet stays open for the success screen, which is given `onClose`.
    setIsDone(true);
  };

  const { pay, options, error, isBundleSelected, isProcessing } = usePurchase<RepublishReply>({
    what: republishing(item.id),
    screen: 'republish',
    postId: item.id,
    price,
    bundle: fromBundle('republishes', bundle),
    reloadOffer,
    // Exactly one source pays: the wallet whenever no bundle is selected. With `track: false` the
    // mutation's state isn't kept in the store, so the reply is available only from the returned
    // promise.
    buy: (payment) =>
      dispatch(
        myItemsApi.endpoints.republishItem.initiate(
          { id: item.id, isActive, fromWallet: !payment.isBundleSelected },
          { track: false },
        ),
      ),
    // The server's own reason comes first; a bare `fail` gets a general text. Undefined means that
    // the reply holds no error.
    errorOf: (reply) => refusalOf(reply) ?? (reply.fail ? t('server_error') : undefined),
    onBought: showInLists,
  });

  if (isDone) {
    return (
      <KBottomSheetScrollView contentContainerStyle={styles.scrolled}>
        <SuccessScreen image={<RepublishIcon />} title={t('ad_was_successfully_republished')} onClose={onClose} />
      </KBottomSheetScrollView>
    );
  }
  // The form stays mounted below the processing view, which keeps its state during a payment. If
  // the offer has `disable_republish`, a notice replaces the options, the payment error and the
  // button together, so nothing can be bought.
  return (
    <>
      {isProcessing && <PaymentProcessing />}
      <KBottomSheetScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.scrolled, styles.content]}
      >
        <KText type="h-2xl" accessibilityRole="header" style={styles.title}>
          {t('republish_your_ad')}
        </KText>
        <View>
          <PostInfo item={item} />
          <PromotionInfo
            title={t('republish_promotion_title')}
            titleType="h-sm"
            icon={<RepublishInfoIcon />}
            points={[t('republish_benefit_1'), t('republish_benefit_2'), t('republish_benefit_3')]}
          />
        </View>
        {offer.disable_republish ? (
          <View style={styles.unavailable}>
            <KText type="p-sm" style={styles.error}>
              {t('disable_republish')}
            </KText>
          </View>
        ) : (
          <>
            <PurchaseOptionsBlock
              {...options}
              bundleData={bundle}
              noAvailableActiveBundle={isBundleEmpty}
              sheetRef={republishBottomSheetRef}
              post={item}
              isBottomSheetInput
            />
            <PaymentError error={error} />
            <View {...keepFocus}>
              <KButton
                type="primary"
                fullWidth
                title={t('republish')}
                isDisabled={isBundleSelected && isBundleEmpty}
                onPress={pay}
              />
            </View>
          </>
        )}
      </KBottomSheetScrollView>
    </>
  );
}

/**
 * `scrolled` is shared by the form and the success screen, while `content` applies to the form
 * alone.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    scrolled: { paddingBottom: Platform.OS === 'android' ? 46 : 42 },
    content: { gap: 16, paddingHorizontal: 20 },
    title: { color: colors.text100 },
    unavailable: { padding: 16, borderRadius: 12, backgroundColor: colors.controlError200 },
    error: { color: colors.textError },
  });
