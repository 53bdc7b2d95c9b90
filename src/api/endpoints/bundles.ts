/*
 * Adds six endpoints with which a business buys a place on the homepage or a bundle of ads. For a
 * bundle, `getAddBundleForm` brings the form, `updateAddBundleParams` returns prices for the
 * values sent, and `buyBundle` sends the final choice. That purchase invalidates 'Bundles', the
 * tag of `getBusinessBundles`, so a list on screen loads again.
 */
import { api } from '@/api/api';
import { asLazyQuery } from '@/api/asLazyQuery';
import { alsoOnHomepage, rows } from '@/api/endpointKinds';
import type { Id, PageEnvelope, ServerReply } from '@/api/replies';
import {
  type BusinessHomepageInfo,
  businessHomepageInfoShape,
  type HomepagePlacementReply,
} from './BusinessHomepageInfo';
import { type AddBundleForm, addBundleFormShape, type BundlePrices, bundlePricesShape } from './AddBundleForm';

/** Ads paid in advance. All texts are ready to be shown. */
export type BusinessBundle = {
  id: Id;
  icon?: string;
  category: string;
  desc?: string;
  /**
   * The only list within a bundle, and so the only member with an entry in the shape that
   * `getBusinessBundles` passes.
   */
  attr?: string[];
  valid?: string;
};

export const bundlesApi = api.injectEndpoints({
  endpoints: (build) => {
    const { act, post, read } = rows(build);
    return {
      getBusinessHomepageInfo: read<BusinessHomepageInfo, string | object>('User', 'getBusinessHomepageInfo', {
        shape: businessHomepageInfoShape,
        accepts: ['refusal'],
        // Prices may change, so they are loaded whenever they are shown.
        keepUnusedDataFor: 0,
      }),
      addBusinessToHomepage: act<HomepagePlacementReply, object | void>('User', 'addBusinessToHomepage', {
        buys: true,
        invalidatesTags: alsoOnHomepage('Business', 'AccountMenu', 'WalletInfo'),
      }),
      getBusinessBundles: read<
        PageEnvelope<BusinessBundle> & { messageTitle?: string },
        { pg: number; status?: number }
      >('User', 'getBusinessBundles', {
        shape: { list: [{ attr: [] }] },
        accepts: ['empty'],
        providesTags: ['Bundles'],
      }),
      getAddBundleForm: read<AddBundleForm, number>('User', 'getAddBundleForm', { shape: addBundleFormShape }),
      updateAddBundleParams: post<BundlePrices, Record<string, Id>>('User', 'updateAddBundleParams', {
        shape: bundlePricesShape,
      }),
      buyBundle: act<
        ServerReply,
        {
          /**
           * The purchase sends a category and three quantities but no price, so the prices shown
           * before it are not part of the request.
           */
          category: Id;
          number_of_postings: Id;
          number_of_renewals: Id;
          number_of_republishes: Id;
          userToken?: string;
        }
      >('User', 'buyBundle', { buys: true, invalidatesTags: ['Bundles'] }),
    };
  },
});

/**
 * The homepage info has two hooks, one that loads on render and one that loads on demand. The two
 * purchases are left out here because they are exported in wrapped form below.
 */
export const {
  useGetBusinessHomepageInfoQuery,
  useLazyGetBusinessHomepageInfoQuery,
  useGetBusinessBundlesQuery,
  useGetAddBundleFormQuery,
  useUpdateAddBundleParamsMutation,
} = bundlesApi;

/**
 * Underneath, both purchases remain mutations, which is what lets them invalidate tags; a query
 * endpoint can only provide them.
 */
export const useLazyAddBusinessToHomepageQuery = asLazyQuery(bundlesApi.endpoints.addBusinessToHomepage.useMutation);
export const useLazyBuyBundleQuery = asLazyQuery(bundlesApi.endpoints.buyBundle.useMutation);
