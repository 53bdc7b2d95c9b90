/*
 * Combines the current renewal offer with a purchase and works through the server's reply. The
 * choices come from `useRenewForm`; their values go into `usePurchase`, whose `pay` is started
 * through `renew`. `buy` sends the form, `errorOf` picks an error text out of the reply, and
 * `settle` is handed over for what follows the purchase. The result merges offer, purchase and the
 * hook's own state, where later entries win over earlier ones of the same name.
 */
import { useState } from 'react';
import type { ItemRenewForm } from '@/api/endpoints/ItemRenewForm';
import { myItemsApi } from '@/api/endpoints/myItems';
import { refusalOf } from '@/api/refusalOf';
import { serverMessage } from '@/api/serverMessage';
import { AccountType, RenewPurchaseMethodEnum } from '@/common/enums';
import { getFormData } from '@/common/formData';
import { useIsMounted } from '@/frames/useIsMounted';
import { usePurchase } from '@/screens/wallet/paying/usePurchase';
import { useAppDispatch } from '@/store/hooks';
import { updateActiveItemValue } from '@/store/myItemsListSlice';
import { fromBundle } from '@/store/purchasesSlice';
import { setAccountType } from '@/store/userSlice';
import type { RenewArgs } from '@/ui/sheets/sheetRefs';
import { findRefusal, hasTerms, needsUpgrade, readRenewChoices } from './renewRules';
import { useRenewForm } from './useRenewForm';

/**
 * The error of a choice, shown beside the choices. Other errors are shown as a message. An error without any text is
 * ignored: the renewal may have been paid.
 */
const findFieldError = ({ formData }: ItemRenewForm) => serverMessage(Object.values(Object(formData?.errors)));

/** Renews an ad now, or has the server remind the user when the next renewal is free. */
export function useRenewal(opening: RenewArgs, close: () => void) {
  const { item } = opening;
  const dispatch = useAppDispatch();
  const isMounted = useIsMounted();
  const offer = useRenewForm(opening, close);
  const { form, position, count } = offer;
  const [method, setMethod] = useState<RenewPurchaseMethodEnum>(RenewPurchaseMethodEnum.NOW);
  const [fieldError, setFieldError] = useState<string>();
  const [isDone, setIsDone] = useState(false);
  const isLater = method === RenewPurchaseMethodEnum.LATER;
  const isPriced = hasTerms(offer);
  // Empty until an offer is loaded, or when the offer has no value at this position.
  const repeat = readRenewChoices(form).repeatValues[position] ?? '';

  const settle = async (reply: ItemRenewForm) => {
    // The reply is checked in place of the loaded form. `dropRepeat` loads an offer without
    // choices and resets position and count, but `count` below is still the value from before.
    if (needsUpgrade({ ...offer, form: reply })) {
      await offer.dropRepeat();
      dispatch(setAccountType(AccountType.INDIVIDUAL));
    }
    const error = findFieldError(reply);
    if (error) return setFieldError(error);
    // A reminder leaves the ad renewable, so its list entry changes only after a renewal made now.
    if (!isLater) dispatch(updateActiveItemValue({ id: item.id, paramName: 'can_renew', value: 0 }));
    if (count) setIsDone(true);
    else if (isMounted.current) close();
  };

  const { pay, ...purchase } = usePurchase<ItemRenewForm>({
    what: `renewal ${repeat} ${item.id}`,
    choice: [count, method],
    screen: 'renew',
    postId: item.id,
    price: isPriced && !isLater ? form?.infoData?.price : 0,
    bundle: fromBundle('renewals', form?.infoData?.bundle),
    reloadOffer: offer.reload,
    cover: isLater ? 'none' : 'veil',
    buy: async ({ isBundleSelected }) => {
      // 1 needs both a price and no selected bundle: a priced renewal with a bundle sends 0, as
      // does an unpriced one.
      const values = {
        id: item.id,
        payment_method: isPriced && !isBundleSelected ? 1 : 0,
        repeat,
        renew_count: count || undefined,
        renew_later: isLater ? 1 : undefined,
      };
      const body = await getFormData(values, { action: 'Send' });
      return dispatch(myItemsApi.endpoints.setItemRenewForm.initiate({ body }, { track: false }));
    },
    // With the sheet still there, an error of a choice is left to `settle`, which puts it beside
    // the choices. A reminder closes the sheet at once, so there the error has to be reported
    // here.
    errorOf: (reply) =>
      refusalOf(reply) ?? findRefusal(reply) ?? (isLater || !isMounted.current ? findFieldError(reply) : undefined),
    onBought: settle,
  });

  return {
    ...offer,
    ...purchase,
    isPriced,
    isLater,
    method,
    setMethod,
    fieldError,
    isDone,
    renew: () => {
      setFieldError(undefined);
      pay();
      if (isLater) close();
    },
  };
}
