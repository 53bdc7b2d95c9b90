import { isAnyOf, type UnknownAction } from '@reduxjs/toolkit';
import type { ItemRenewForm } from '@/api/endpoints/ItemRenewForm';
import { myItemsApi, type RepublishReply } from '@/api/endpoints/myItems';
import { refusalOf } from '@/api/refusalOf';
import type { ServerReply } from '@/api/replies';
import { isMade, purchaseEnded } from '@/store/purchasesSlice';
import type { RootState } from '@/store/rootReducer';

const { activateItem, deactivateItem, deleteItem, getItemRenewForm, republishItem, setItemRenewForm } =
  myItemsApi.endpoints;

const isMoved = isAnyOf(activateItem.matchFulfilled, deactivateItem.matchFulfilled, deleteItem.matchFulfilled);

const isUnanswered = isAnyOf(
  activateItem.matchRejected,
  deactivateItem.matchRejected,
  deleteItem.matchRejected,
  republishItem.matchRejected,
  setItemRenewForm.matchRejected,
);

// The body of a reply may be empty.
type Answer<Reply> = Reply | null;

const isRenewal = isAnyOf(getItemRenewForm.matchFulfilled, setItemRenewForm.matchFulfilled);

const isAccepted = (reply: Answer<ItemRenewForm & ServerReply>) =>
  !!reply && !refusalOf(reply) && !reply.error && !Object(reply.formData).errors;

const isRepublished = (reply: Answer<RepublishReply>) => !!reply && !refusalOf(reply) && !reply.fail;

/**
 * True if this action may leave the lists of the user's ads out of date: a change failed or was refused, an ad can't be
 * renewed, a purchase was made although its reply got lost, or an ad outside the active list was republished. After all
 * other changes, the lists update themselves.
 */
export function mayOutdateOwnAds(action: UnknownAction, _: unknown, before: unknown) {
  const { myItemsList, purchases } = before as RootState;
  if (republishItem.matchFulfilled(action)) {
    const { id } = action.meta.arg.originalArgs;
    return !isRepublished(action.payload) || !myItemsList.activeData.list.some((ad) => ad.id === id);
  }
  return (
    isUnanswered(action) ||
    (purchaseEnded.match(action) && isMade(purchases, action.payload)) ||
    (isMoved(action) && (action.payload?.ok !== 1 || !!refusalOf(action.payload))) ||
    (isRenewal(action) && !isAccepted(action.payload))
  );
}
