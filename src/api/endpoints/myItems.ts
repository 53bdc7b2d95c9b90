/*
 * Serves a person's own ads: five paged lists, the details and statistics of one ad, and the
 * actions that activate, deactivate, delete, renew or republish it. The lists share one argument
 * type, one reply type and the options in `page`, so a change to any of these reaches all five.
 * Renewing and republishing go in two steps: a read brings the form or the price, then a second
 * request carries the action out.
 */
import { api } from '@/api/api';
import { asLazyQuery } from '@/api/asLazyQuery';
import type { Shape } from '@/api/fitToShape';
import type { Id, PageEnvelope, ServerReply } from '@/api/replies';
import { alsoOnHomepage, rows } from '@/api/endpointKinds';
import type { AdTypeEnum } from '@/common/enums';
import type { AdCounts } from './AppInitData';
import { type BarChartReply, barChartShape } from './BarChartData';
import { type BundleData, bundleShape } from './BundleData';
import { type ItemRenewForm, itemRenewFormShape } from './ItemRenewForm';
import { type ItemViewData, itemViewShape } from './ItemViewData';
import { type LocationList, locationListShape } from './LocationList';
import { type MyItemCardData, myItemCardShape } from './MyItemCardData';

/** How people search and filter one list of their own ads, in the names of the server's parameters. */
export type MyItemsSearch = {
  q?: string;
  /** Category, -1 for all. */
  c?: Id;
  /** Place, 0 for everywhere. */
  n?: Id;
  /** 1: only those ready for republishing, ready for renewal, or placed on paid terms. */
  rep?: number;
  ren?: number;
  pa?: number;
  srt?: Id;
};

/** A page of one list of own ads. */
export type MyItemsPageReply = PageEnvelope<MyItemCardData> & {
  /** The categories of the ads in this list: label to id. */
  categoryList?: Record<string, Id>;
  /**
   * Has the type of the `getLocationList` reply, which is why both use `locationListShape`.
   */
  locationList?: LocationList;
  /** The counts of all lists, not only of this one. */
  adCounts?: AdCounts;
};

/**
 * `satisfies` checks the shape against the reply type here, yet keeps its own narrower type.
 * `getInactiveItems` spreads these options and adds a tag; a tag placed here would be provided by
 * all five lists.
 */
const page = {
  shape: {
    list: [myItemCardShape],
    categoryList: {},
    locationList: locationListShape,
    adCounts: {},
  } satisfies Shape<MyItemsPageReply>,
  accepts: ['empty'],
} as const;

/**
 * The search fields are optional, so `pg` is the one that a caller must give.
 */
type Page = MyItemsSearch & { pg: number };

/**
 * Each field can be absent, so allow for a reply without a price.
 */
export type RepublishPriceData = {
  republish_price?: Id;
  bundle_info?: BundleData;
  /**
   * Test it for truth: a comparison with `true` would miss a 1.
   */
  disable_republish?: boolean | number;
};

/** `valid` is how long the ad stays now. */
export type RepublishReply = { fail?: boolean | number; error_msg?: unknown; valid?: string };

/**
 * `getItemRepublishPrice` and `republishItem` both take `id` and `isActive`; give both the same
 * pair, so that the price shown belongs to the request that follows. Activating, deactivating,
 * renewing and republishing invalidate the tags from `alsoOnHomepage()`, while `deleteItem` and
 * `markEditedPostDeleted` name none. `getItemRenewForm` and `setItemRenewForm` share one server
 * method, and the reply to the post can hold the form again.
 */
export const myItemsApi = api.injectEndpoints({
  endpoints: (build) => {
    const { act, post, read } = rows(build);
    return {
      getActiveItems: read<MyItemsPageReply, Page>('User', 'getItems', page),
      getInactiveItems: read<MyItemsPageReply, Page>('User', 'getInactiveItems', {
        ...page,
        providesTags: ['InactiveItems'],
      }),
      getPendingItems: read<MyItemsPageReply, Page>('User', 'getPendingItems', page),
      getRejectedItems: read<MyItemsPageReply, Page>('User', 'getRejectedItems', page),
      getDraftItems: read<MyItemsPageReply, Page>('User', 'getDraftItems', page),
      getItemInfo: read<ItemViewData, { id: Id; mode: AdTypeEnum }>('Item', 'getMyInfo', { shape: itemViewShape }),
      getItemStats: read<BarChartReply, { id: Id }>('User', 'getItemStats', {
        shape: barChartShape,
        accepts: ['empty'],
        providesTags: ['AppInit'],
      }),
      getEditedInfo: read<ItemViewData, { id: Id }>('Item', 'getEditedInfo', { shape: itemViewShape }),
      markEditedPostDeleted: act<ServerReply, { id: Id }>('Item', 'markEditedPostDeleted'),
      activateItem: act<ServerReply, { id: Id }>('User', 'activateItem', { invalidatesTags: alsoOnHomepage() }),
      deactivateItem: act<ServerReply, { id: Id }>('User', 'deactivateItem', { invalidatesTags: alsoOnHomepage() }),
      deleteItem: act<ServerReply, { id: Id; mode: AdTypeEnum }>('User', 'deleteItem'),

      getItemRenewForm: read<ItemRenewForm, { id: Id; repeat?: Id; renew_count?: Id; use_max_renew_count?: 1 }>(
        'User',
        'itemRenewForm',
        { shape: itemRenewFormShape },
      ),
      setItemRenewForm: post<ItemRenewForm & ServerReply>('User', 'itemRenewForm', {
        buys: true,
        invalidatesTags: alsoOnHomepage(),
      }),
      getItemRepublishPrice: read<RepublishPriceData, { id: Id; isActive: boolean }>('User', 'getItemRepublishPrice', {
        shape: { bundle_info: bundleShape },
      }),
      republishItem: act<RepublishReply, { id: Id; isActive: boolean; fromWallet: number | boolean }>(
        'User',
        'republishItem',
        { buys: true, invalidatesTags: alsoOnHomepage() },
      ),
    };
  },
});

/**
 * The lists have lazy hooks alone, so a screen must trigger every page itself, the first one
 * included. Only the statistics load on mount.
 */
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

/**
 * These five come from `act` and are mutations, so they have no generated lazy query hook;
 * `asLazyQuery` supplies one from `useMutation`. The tags that they invalidate are set on the
 * endpoints above.
 */
export const useLazyMarkEditedPostDeletedQuery = asLazyQuery(myItemsApi.endpoints.markEditedPostDeleted.useMutation);
export const useLazyActivateItemQuery = asLazyQuery(myItemsApi.endpoints.activateItem.useMutation);
export const useLazyDeactivateItemQuery = asLazyQuery(myItemsApi.endpoints.deactivateItem.useMutation);
export const useLazyDeleteItemQuery = asLazyQuery(myItemsApi.endpoints.deleteItem.useMutation);
export const useLazyRepublishItemQuery = asLazyQuery(myItemsApi.endpoints.republishItem.useMutation);
