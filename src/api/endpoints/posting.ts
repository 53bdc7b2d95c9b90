import { api } from '@/api/api';
import { asLazyQuery } from '@/api/asLazyQuery';
import { rows } from '@/api/rows';
import type { Id, ServerReply } from '@/api/replies';
import type { AdTypeEnum } from '@/common/enums';
import type { ItemAddInfo, ItemAddSubmitReply } from './ItemAddInfo';
import type { PromotionComboInfo } from './PromotionComboInfo';

type NamePair = [name: string, id: Id];

/** What a VIN tells of one attribute. */
export type VinEntry = [value: Id, label: string] | { value?: Id; options?: [value: Id, label: string][] };

export const postingApi = api.injectEndpoints({
  endpoints: (build) => {
    const { act, post, read } = rows(build);
    return {
      getItemAddInfo: read<ItemAddInfo, { categoryId: Id; adType?: Id }>('User', 'getItemAddInfo'),
      getItemEditInfo: read<ItemAddInfo, { id: Id; mode: AdTypeEnum }>('User', 'getItemEditInfo'),
      itemAddSubmit: post<ItemAddSubmitReply>('User', 'itemAddSubmit', { buys: true }),
      itemEditSubmit: post<ItemAddSubmitReply, { id: Id; mode: AdTypeEnum }>('User', 'itemEditSubmit', {
        buys: true,
        invalidatesTags: ['ReviewCounters'],
      }),
      uploadItemImage: post<ServerReply & { name?: string }>('User', 'uploadItemImage'),
      uploadItemDocument: post<ServerReply & { name?: string }>('User', 'uploadItemDocument'),
      acceptPostingRules: act<ServerReply>('User', 'acceptPostingRules'),
      getGeneratedTitle: read<{ title?: string }, { item: string }>('Item', 'getGeneratedTitle'),
      /** Options by attribute id. */
      getChainAttributes: read<Record<string, [value: Id, label: string][]>, Record<string, unknown>>(
        'Item',
        'getChainAttributes',
      ),
      getChainAttributesVIN: read<Record<string, VinEntry>, { vin: string }>('Item', 'getChainAttributesVIN'),
      /** Ids by the models' names. */
      getModelByBrand: read<Record<string, Id>, { categoryId: Id; brandId: Id }>('Item', 'getModelByBrand'),
      getCarBrands: read<{ data?: NamePair[] }, object>('Brand', 'getCarBrands'),
      getCarModels: read<{ data?: { models?: NamePair[] }[] }, { brandId: Id }>('Brand', 'getCarModels'),
      getCarModelGenerations: read<{ data?: NamePair[] }, { modelId: Id }>('Brand', 'getCarModelGenerations'),
      getPromotionComboEnabled: read<{ isEnabled?: boolean | number }, { categoryId: Id }>(
        'Category',
        'isPromotionComboEnabled',
      ),
      getPromotionComboInfo: read<PromotionComboInfo, { dpId: Id }>('Item', 'getPromotionComboInfo'),
    };
  },
});

export const {
  useGetItemAddInfoQuery,
  useLazyGetItemAddInfoQuery,
  useLazyGetItemEditInfoQuery,
  useItemAddSubmitMutation,
  useItemEditSubmitMutation,
  useUploadItemImageMutation,
  useUploadItemDocumentMutation,
  useLazyGetGeneratedTitleQuery,
  useLazyGetChainAttributesQuery,
  useLazyGetChainAttributesVINQuery,
  useLazyGetModelByBrandQuery,
  useLazyGetCarBrandsQuery,
  useLazyGetCarModelsQuery,
  useLazyGetCarModelGenerationsQuery,
  useLazyGetPromotionComboEnabledQuery,
  useLazyGetPromotionComboInfoQuery,
} = postingApi;

export const useLazyAcceptPostingRulesQuery = asLazyQuery(postingApi.endpoints.acceptPostingRules.useMutation);
