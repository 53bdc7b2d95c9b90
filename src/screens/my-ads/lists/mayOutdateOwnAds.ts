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
 * Whether the lists of the user's ads have to reload after this action. They update themselves after a change, unless:
 * - it failed or was refused, as when an ad can't be renewed any more;
 * - it was a purchase that was made although its reply got lost;
 * - it republished an ad that isn't in the active list.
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
