import { isAnyOf, type UnknownAction } from '@reduxjs/toolkit';
import type { ItemRenewForm } from '@/api/endpoints/ItemRenewForm';
import { myItemsApi } from '@/api/endpoints/myItems';
import { refusalOf } from '@/api/refusalOf';
import type { ServerReply } from '@/api/replies';

const { activateItem, deactivateItem, deleteItem, republishItem, setItemRenewForm } = myItemsApi.endpoints;

const isMoved = isAnyOf(activateItem.matchFulfilled, deactivateItem.matchFulfilled, deleteItem.matchFulfilled);

const isUnanswered = isAnyOf(
  activateItem.matchRejected,
  deactivateItem.matchRejected,
  deleteItem.matchRejected,
  republishItem.matchRejected,
  setItemRenewForm.matchRejected,
);

const isRenewed = (reply: ItemRenewForm & ServerReply) =>
  !refusalOf(reply) && !reply.error && !Object(reply.formData).errors;

/**
 * Whether something has just ended that may have left an own ad otherwise than its list has it. After a yes the lists
 * follow by themselves, except with an ad that was published anew from outside of them.
 */
export const isOwnAdInDoubt = (action: UnknownAction) =>
  isUnanswered(action) ||
  republishItem.matchFulfilled(action) ||
  (isMoved(action) && (action.payload.ok !== 1 || !!refusalOf(action.payload))) ||
  (setItemRenewForm.matchFulfilled(action) && !isRenewed(action.payload));
