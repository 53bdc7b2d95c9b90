import { api } from '@/api/api';
import { asLazyQuery } from '@/api/asLazyQuery';
import { rows } from '@/api/rows';
import type { Id, ServerReply } from '@/api/replies';
import type { AdTypeEnum } from '@/common/enums';
import { type ItemViewData, itemViewShape } from './ItemViewData';

export const myItemsApi = api.injectEndpoints({
  endpoints: (build) => {
    const { act, post, read } = rows(build);
    return {
      getActiveItems: read<ServerReply, Record<string, unknown>>('User', 'getItems', { accepts: ['empty'] }),
      getInactiveItems: read<ServerReply, Record<string, unknown>>('User', 'getInactiveItems', {
        accepts: ['empty'],
        providesTags: ['InactiveItems'],
      }),
      getPendingItems: read<ServerReply, Record<string, unknown>>('User', 'getPendingItems', { accepts: ['empty'] }),
      getRejectedItems: read<ServerReply, Record<string, unknown>>('User', 'getRejectedItems', { accepts: ['empty'] }),
      getDraftItems: read<ServerReply, object>('User', 'getDraftItems', { accepts: ['empty'] }),
      getItemInfo: read<ServerReply, { id: Id; mode: AdTypeEnum }>('Item', 'getMyInfo'),
      getItemStats: read<ServerReply, { id: Id }>('User', 'getItemStats', { accepts: ['empty'] }),
      getEditedInfo: read<ItemViewData, { id: Id }>('Item', 'getEditedInfo', { shape: itemViewShape }),
      markEditedPostDeleted: act<ServerReply, { id: Id }>('Item', 'markEditedPostDeleted'),
      activateItem: act<ServerReply, { id: Id }>('User', 'activateItem'),
      deactivateItem: act<ServerReply, { id: Id }>('User', 'deactivateItem'),
      deleteItem: act<ServerReply, { id: Id; mode: AdTypeEnum }>('User', 'deleteItem'),

      getItemRenewForm: read<ServerReply, { id: Id; repeat?: Id; renew_count?: number | ''; use_max_renew_count?: 1 }>(
        'User',
        'itemRenewForm',
      ),
      setItemRenewForm: post<ServerReply>('User', 'itemRenewForm', { buys: true }),
      getItemRepublishPrice: read<ServerReply, { id: Id; isActive: boolean }>('User', 'getItemRepublishPrice'),
      republishItem: act<ServerReply, { id: Id; isActive: boolean; fromWallet: number | boolean }>(
        'User',
        'republishItem',
        { buys: true },
      ),
    };
  },
});

export const {
  useLazyGetActiveItemsQuery,
  useLazyGetInactiveItemsQuery,
  useLazyGetPendingItemsQuery,
  useLazyGetRejectedItemsQuery,
  useLazyGetDraftItemsQuery,
  useLazyGetItemInfoQuery,
  useGetItemStatsQuery,
  useLazyGetEditedInfoQuery,
  useLazyGetItemRenewFormQuery,
  useSetItemRenewFormMutation,
  useLazyGetItemRepublishPriceQuery,
} = myItemsApi;

export const useLazyMarkEditedPostDeletedQuery = asLazyQuery(myItemsApi.endpoints.markEditedPostDeleted.useMutation);
export const useLazyActivateItemQuery = asLazyQuery(myItemsApi.endpoints.activateItem.useMutation);
export const useLazyDeactivateItemQuery = asLazyQuery(myItemsApi.endpoints.deactivateItem.useMutation);
export const useLazyDeleteItemQuery = asLazyQuery(myItemsApi.endpoints.deleteItem.useMutation);
export const useLazyRepublishItemQuery = asLazyQuery(myItemsApi.endpoints.republishItem.useMutation);
