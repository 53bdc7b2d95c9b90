import { api } from '@/api/api';
import { asLazyQuery } from '@/api/asLazyQuery';
import { rows } from '@/api/rows';
import type { Id, PageEnvelope, ServerReply } from '@/api/replies';

export const bundlesApi = api.injectEndpoints({
  endpoints: (build) => {
    const { act, post, read } = rows(build);
    return {
      getBusinessHomepageInfo: read<ServerReply, string | object>('User', 'getBusinessHomepageInfo', {
        accepts: ['refusal'],
      }),
      addBusinessToHomepage: act<ServerReply, object | void>('User', 'addBusinessToHomepage', { buys: true }),
      getBusinessBundles: read<PageEnvelope<ServerReply & { id: Id }>, { pg: number; status?: number }>(
        'User',
        'getBusinessBundles',
        { shape: { list: [{}] }, accepts: ['empty'] },
      ),
      getAddBundleForm: read<ServerReply, string>('User', 'getAddBundleForm'),
      updateAddBundleParams: post<ServerReply, Record<string, unknown>>('User', 'updateAddBundleParams'),
      buyBundle: act<
        ServerReply,
        {
          category: Id;
          number_of_postings: number;
          number_of_renewals: number;
          number_of_republishes: number;
          userToken?: string;
        }
      >('User', 'buyBundle', { buys: true }),
    };
  },
});

export const {
  useGetBusinessHomepageInfoQuery,
  useLazyGetBusinessHomepageInfoQuery,
  useGetBusinessBundlesQuery,
  useGetAddBundleFormQuery,
  useUpdateAddBundleParamsMutation,
} = bundlesApi;

export const useLazyAddBusinessToHomepageQuery = asLazyQuery(bundlesApi.endpoints.addBusinessToHomepage.useMutation);
export const useLazyBuyBundleQuery = asLazyQuery(bundlesApi.endpoints.buyBundle.useMutation);
