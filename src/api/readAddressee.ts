import { itemApi } from './endpoints/item';
import { sellersApi } from './endpoints/sellers';
import { readAfresh, type Thunk } from './readAfresh';
import type { Id } from './replies';

/** The ad or the seller's page, loaded again: the signed-in person may already have a conversation there. */
export type Reloaded = { conversation_sid?: Id; user?: { id?: Id; name?: string } };

type Addressee = { userId?: Id; itemId?: Id };

/** Loads the seller or the ad that a message or review is for, whatever the cache holds. */
export const readAddressee = ({ userId, itemId }: Addressee): Thunk<Promise<{ data?: Reloaded; error?: unknown }>> =>
  userId === undefined
    ? readAfresh(itemApi.endpoints.getItemById, { id: itemId ?? '' })
    : readAfresh(sellersApi.endpoints.getUserInfo, { cname: userId, userId });
