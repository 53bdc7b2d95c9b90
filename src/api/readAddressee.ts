import { itemApi } from './endpoints/item';
import { sellersApi } from './endpoints/sellers';
import { readAfresh, type Thunk } from './readAfresh';
import type { Id } from './replies';

/** The ad or the seller's page, as it is for whoever is signed in: a conversation may exist by now. */
export type Reloaded = { conversation_sid?: Id; user?: { id?: Id; name?: string } };

type Addressee = { userId?: Id; itemId?: Id };

/** Asks afresh for what somebody writes about: a seller, or an ad. */
export const readAddressee = ({ userId, itemId }: Addressee): Thunk<Promise<{ data?: Reloaded; error?: unknown }>> =>
  userId === undefined
    ? readAfresh(itemApi.endpoints.getItemById, { id: itemId ?? '' })
    : readAfresh(sellersApi.endpoints.getUserInfo, { cname: userId, userId });
