import { api } from '@/api/api';
import { asLazyQuery } from '@/api/asLazyQuery';
import { rows } from '@/api/rows';
import type { Id, ServerReply } from '@/api/replies';
import type { AdTypeEnum } from '@/common/enums';

export const postingApi = api.injectEndpoints({
  endpoints: (build) => {
    const { act, post, read } = rows(build);
    return {
      getItemAddInfo: read<ServerReply, { categoryId: Id; adType?: Id }>('User', 'getItemAddInfo'),
      getItemEditInfo: read<ServerReply, { id: Id; mode: AdTypeEnum }>('User', 'getItemEditInfo'),
      itemAddSubmit: post<ServerReply>('User', 'itemAddSubmit', { patient: true }),
      itemEditSubmit: post<ServerReply, { id: Id; mode: AdTypeEnum }>('User', 'itemEditSubmit', {
        invalidatesTags: ['ReviewCounters'],
      }),
      uploadItemImage: post<ServerReply>('User', 'uploadItemImage'),
      uploadItemDocument: post<ServerReply>('User', 'uploadItemDocument'),
      acceptPostingRules: act<ServerReply>('User', 'acceptPostingRules'),
      getGeneratedTitle: read<ServerReply, { item: string }>('Item', 'getGeneratedTitle'),
      getChainAttributes: read<ServerReply, Record<string, unknown>>('Item', 'getChainAttributes'),
      getChainAttributesVIN: read<ServerReply, { vin: string }>('Item', 'getChainAttributesVIN'),
      getModelByBrand: read<ServerReply, { categoryId: Id; brandId: Id }>('Item', 'getModelByBrand'),
      getCarBrands: read<ServerReply, object>('Brand', 'getCarBrands'),
      getCarModels: read<ServerReply, { brandId: Id }>('Brand', 'getCarModels'),
      getCarModelGenerations: read<ServerReply, { modelId: Id }>('Brand', 'getCarModelGenerations'),
      getPromotionComboEnabled: read<ServerReply, { categoryId: Id }>('Category', 'isPromotionComboEnabled'),
      getPromotionComboInfo: read<ServerReply, { dpId: Id }>('Item', 'getPromotionComboInfo'),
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
