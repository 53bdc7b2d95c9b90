/*
 * Shows what a place for an ad costs and a single button that goes on, buys a bundle or adds
 * funds, whichever the terms and the selected way to pay call for. useTerms reloads the definition
 * for a new or an edited ad and puts back what earlier steps had handed on; RequestPage passes the
 * result to Terms. There usePurchase keeps the selection and the shortfall, and goOn hands the
 * selected way to pay to the next step as purchaseMethod and adPrice.
 */
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useGetAppInitQuery } from '@/api/endpoints/app';
import type { ItemAddInfo, PaidInfo } from '@/api/endpoints/ItemAddInfo';
import { useGetItemAddInfoQuery, useGetItemEditInfoQuery } from '@/api/endpoints/posting';
import { serverMessage } from '@/api/serverMessage';
import { AdTypeEnum } from '@/common/enums';
import { ContainerElement } from '@/frames/ContainerElement';
import { NavBarKeyboardAwareScrollView } from '@/frames/NavBarKeyboardAwareScrollView';
import { RequestPage } from '@/frames/RequestPage';
import { keepFocus } from '@/platform/keepFocus';
import { type Navigation, openRoute } from '@/routing/openRoute';
import { useRouteParams } from '@/routing/useRouteParams';
import { useWhenFocused } from '@/routing/useWhenFocused';
import { PaymentError } from '@/screens/wallet/terms/PaymentError';
import { PaymentProcessing } from '@/screens/wallet/terms/PaymentProcessing';
import { PurchaseOptionsBlock } from '@/screens/wallet/terms/PurchaseOptionsBlock';
import { usePurchase } from '@/screens/wallet/paying/usePurchase';
import { setUnfinishedPurchase } from '@/store/appSlice';
import { buildBreadcrumbPath } from '@/store/categoryTree';
import { store } from '@/store/store';
import { CAction } from '@/ui/buttons/CAction';
import { KButton } from '@/ui/buttons/KButton';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { DRAFT_PLACEMENT } from '../ending/postAd';
import { FROM_BUNDLE, FROM_WALLET, keepHandedOn } from '../handedOn';
import { openNextStep } from '../walk/nextStep';

/** The help page about ads that cost money. */
const PAID_ADS = 8;

/** Loads the terms again, since a bundle may have been bought or used up meanwhile. */
function useTerms() {
  // The route's data is the definition that an earlier step had loaded. It stands in until the
  // reply arrives, and is the source of the values that keepHandedOn copies.
  const { data, categoryId, adType } = useRouteParams<'ItemAddPayScreen'>();
  const { editId = '', mode } = data;
  const anew = { refetchOnMountOrArgChange: true };
  // An unset adType is left out altogether instead of being sent as undefined.
  const about = { categoryId, ...(adType !== undefined && { adType }) };
  const ad = { id: editId, mode: (mode ?? AdTypeEnum.DRAFT) as AdTypeEnum };
  // Hooks can't be called conditionally, so both queries are set up and skip holds one of them
  // back: without an editId only this one runs, with an editId only the next.
  const added = useGetItemAddInfoQuery(about, { ...anew, skip: !!editId });
  const edited = useGetItemEditInfoQuery(ad, { ...anew, skip: !editId });
  const request = editId ? edited : added;
  // While the first request runs, the earlier definition is used. If it fails, that definition is
  // dropped, so that outdated terms aren't offered as current ones.
  const info = request.data ?? (request.isError ? undefined : data);

  // The language may have changed, or a bundle been bought on another screen.
  useWhenFocused(() => {
    // A focus that comes while the query is still running doesn't start it a second time.
    if (!request.isFetching) request.refetch();
  });

  // A definition without paid_info gives no terms, even if the request succeeded. The server's
  // message then takes their place, if it sent one.
  const terms = info?.paid_info && keepHandedOn(info, data);
  const refusal = serverMessage(info?.message);
  return { ...request, data: terms ?? (refusal ? { message: refusal } : undefined) };
}

/** What an ad in this category costs, and how to pay for it. */
export default function ItemAddPayScreen() {
  // The request carries the merged terms as its data, but keeps its own refetch, which Terms gets
  // as reload.
  const request = useTerms();

  return (
    <RequestPage request={request}>
      {(info) => <Terms info={info} terms={info.paid_info ?? {}} reload={request.refetch} />}
    </RequestPage>
  );
}

type TermsProps = { info: ItemAddInfo; terms: PaidInfo; reload: () => void };

function Terms({ info, terms, reload }: TermsProps) {
  const { data, ...step } = useRouteParams<'ItemAddPayScreen'>();
  const { categoryId, adType } = step;
  // The step's own values win; those kept in the definition only fill the gaps.
  const editId = step.editId ?? data.editId;
  const mode = step.mode ?? data.mode;
  // A missing paid counts as free, just like 0.
  const isFree = !Number(terms.paid);
  // The server may name a price and a bundle even if posting is free.
  const { cost = 0, bundle, ...offer }: PaidInfo = isFree ? {} : terms;
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const navigation = useNavigation<Navigation>();
  const { data: appInit } = useGetAppInitQuery({});
  // Without a bundle this is 0, which also sets noAvailableActiveBundle below.
  const available = Number(bundle?.available) || 0;
  // Tells purchases apart by the edited ad or, for a new one, by its category. A draft uses
  // DRAFT_PLACEMENT instead of either.
  const placement = editId ? `placement of ad ${editId}` : `placement in category ${categoryId}`;
  const { pay, options, shortfall, isBundleSelected, isProcessing, error } = usePurchase({
    what: step.draft ? DRAFT_PLACEMENT : placement,
    screen: 'add',
    price: cost,
  });

  // Runs only when nothing is left to pay for here: the place is free, the selected bundle has a
  // place left, or there is no shortfall.
  const goOn = () => {
    const purchaseMethod = isBundleSelected ? FROM_BUNDLE : FROM_WALLET;
    // A place out of a bundle costs nothing more: with a cost of 500, adPrice is 500 from the
    // wallet and 0 from a bundle.
    const next = { ...step, editId, mode: mode as AdTypeEnum, adPrice: isBundleSelected ? 0 : cost };
    // People are back from paying, and see that nothing is posted yet.
    store.dispatch(setUnfinishedPurchase(null));
    // For a free ad, purchaseMethod is set to undefined on purpose, since info may still hold one
    // that was handed on from an earlier step.
    openNextStep(navigation, next, { ...info, purchaseMethod: isFree ? undefined : purchaseMethod }, 'payment');
  };

  // The subcategory is the one the server names for the bundle, otherwise the ad type, otherwise
  // the category. Closing the bundle screen reloads the terms, so that a new bundle counts at
  // once.
  const buyBundle = () =>
    openRoute(navigation, 'AddBundleScreen', {
      category: buildBreadcrumbPath(appInit?.categories ?? {}, Number(categoryId))[0]?.id,
      subcategory: offer.bundle_purchasable_category_id ?? adType ?? categoryId,
      onClose: reload,
    });

  const action = () => {
    // Only the selected way to pay counts: a bundle with one place left is enough despite a
    // shortfall of 300, while that shortfall with the wallet selected leads to adding funds.
    const isPaid = isBundleSelected ? available > 0 : shortfall <= 0;
    if (isFree || isPaid) return { title: t('continue'), onPress: goOn };
    if (isBundleSelected) return { title: t('purchase_bundle'), onPress: buyBundle };
    return { title: t('add_funds_title'), onPress: pay };
  };

  return (
    <>
      <NavBarKeyboardAwareScrollView enableResetScrollToCoords keyboardShouldPersistTaps="handled">
        <View style={styles.message}>
          <KText type="p-md" style={{ color: colors.text200 }}>
            {terms.message}
          </KText>
          <CAction
            accessibilityRole="link"
            onPress={() => openRoute(navigation, 'HelpTopicScreen', { id: PAID_ADS })}
            style={styles.more}
          >
            <KText type="p-md" style={{ color: colors.textBrand }}>
              {t('learn_more')}
            </KText>
          </CAction>
        </View>
        <View style={styles.options}>
          <PurchaseOptionsBlock
            {...options}
            hidePurchaseBundleButton
            hidePaymentMethodSelection={isFree}
            bundleData={{
              available,
              from: Number(bundle?.from) || 0,
              expirationDate: Number(bundle?.expirationDate) || undefined,
            }}
            showBundleOptionWhenNoAvailableBundle={!!Number(offer.can_purchase_bundle)}
            noAvailableActiveBundle={!available}
          />
          <PaymentError error={error} />
        </View>
        <ContainerElement borderTop style={styles.action} {...keepFocus}>
          <KButton type="primary" {...action()} />
        </ContainerElement>
      </NavBarKeyboardAwareScrollView>
      {isProcessing && <PaymentProcessing />}
    </>
  );
}

const styles = StyleSheet.create({
  message: { paddingHorizontal: 20, paddingBottom: 8 },
  more: { alignSelf: 'flex-start', paddingVertical: 4 },
  options: { paddingHorizontal: 20, paddingVertical: 16 },
  action: { padding: 20 },
});
