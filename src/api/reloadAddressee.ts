import { itemApi } from './endpoints/item';
import { sellersApi } from './endpoints/sellers';
import { reloadQuery, type Thunk } from './reloadQuery';
import type { Id } from './replies';

/** The ad or the seller's page, loaded again: the signed-in person may already have a conversation there. */
export type Reloaded = { conversation_sid?: Id; user?: { id?: Id; name?: string } };

type Addressee = { userId?: Id; itemId?: Id };

/** Loads the seller or the ad that a message or review is for, whatever the cache holds. */
export const reloadAddressee = ({ userId, itemId }: Addressee): Thunk<Promise<{ data?: Reloaded; error?: unknown }>> =>
  userId === undefined
    ? reloadQuery(itemApi.endpoints.getItemById, { id: itemId ?? '' })
    : reloadQuery(sellersApi.endpoints.getUserInfo, { cname: userId, userId });
