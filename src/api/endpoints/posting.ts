/*
 * Takes an ad from its form to the server: loads the form for a new or an existing ad, fetches
 * choices that depend on earlier ones, uploads images and documents, and submits the result.
 * Adding and editing share `itemAddInfoShape` for the form and `submitted` for the reply, so one
 * screen can handle both. Car choices go in order, each request taking the id chosen before it:
 * brand, then model, then generation.
 */
import { api } from '@/api/api';
import { asLazyQuery } from '@/api/asLazyQuery';
import { rows } from '@/api/endpointKinds';
import type { Id, ServerReply } from '@/api/replies';
import type { AdTypeEnum } from '@/common/enums';
import { type ItemAddInfo, itemAddInfoShape, type ItemAddSubmitReply, itemAddSubmitShape } from './ItemAddInfo';
import { type PromotionComboInfo, promotionComboShape } from './PromotionComboInfo';

/**
 * The name comes first here, whereas attribute options put the value first: a brand is `['Name',
 * 7]`, an option is `[7, 'Name']`. Code that mixes them up would show ids and send names.
 */
export type NamePair = [name: string, id: Id];

/** What the server knows of one attribute from the VIN: a value, or options to choose from. */
export type VinEntry = [value: Id, label: string] | { value?: Id; options?: [value: Id, label: string][] };

/** Refusals aren't failed requests here: the form marks the errors, or a page of their own explains them. */
const submitted = { buys: true, shape: itemAddSubmitShape, accepts: ['refusal', 'empty', 'silence'] } as const;

/**
 * Pairs have the shape 'places'. A VIN entry has 'either', because it is a pair or an object; tell
 * the two apart with `Array.isArray`. `itemEditSubmit` spreads `submitted` and adds a tag, so a
 * change to the accepted replies applies to both submissions. The reply to an upload may lack
 * `name`, so check it before adding the file to an ad. The input of `getChainAttributes` is an
 * open record, so the compiler can't catch a wrong key in it.
 */
export const postingApi = api.injectEndpoints({
  endpoints: (build) => {
    const { act, post, read } = rows(build);
    return {
      getItemAddInfo: read<ItemAddInfo, { categoryId: Id; adType?: Id }>('User', 'getItemAddInfo', {
        shape: itemAddInfoShape,
      }),
      getItemEditInfo: read<ItemAddInfo, { id: Id; mode: AdTypeEnum }>('User', 'getItemEditInfo', {
        shape: itemAddInfoShape,
      }),
      itemAddSubmit: post<ItemAddSubmitReply>('User', 'itemAddSubmit', submitted),
      itemEditSubmit: post<ItemAddSubmitReply, { id: Id; mode: AdTypeEnum }>('User', 'itemEditSubmit', {
        ...submitted,
        invalidatesTags: ['ReviewCounters'],
      }),
      uploadItemImage: post<ServerReply & { name?: string }>('User', 'uploadItemImage', { touches: [] }),
      uploadItemDocument: post<ServerReply & { name?: string }>('User', 'uploadItemDocument', { touches: [] }),
      acceptPostingRules: act<ServerReply>('User', 'acceptPostingRules'),
      getGeneratedTitle: read<{ title?: string }, { item: string }>('Item', 'getGeneratedTitle'),
      /** Options by attribute id. */
      getChainAttributes: read<Record<string, [value: Id, label: string][]>, Record<string, unknown>>(
        'Item',
        'getChainAttributes',
        { shape: { '*': ['places'] }, accepts: ['empty'] },
      ),
      getChainAttributesVIN: read<Record<string, VinEntry>, { vin: string }>('Item', 'getChainAttributesVIN', {
        shape: { '*': 'either' },
        accepts: ['empty'],
      }),
      /** Ids by the models' names. */
      getModelByBrand: read<Record<string, Id>, { categoryId: Id; brandId: Id }>('Item', 'getModelByBrand', {
        accepts: ['empty'],
      }),
      getCarBrands: read<{ data?: NamePair[] }, object>('Brand', 'getCarBrands', { shape: { data: ['places'] } }),
      getCarModels: read<{ data?: { models?: NamePair[] }[] }, { brandId: Id }>('Brand', 'getCarModels', {
        shape: { data: [{ models: ['places'] }] },
        accepts: ['empty'],
      }),
      getCarModelGenerations: read<{ data?: NamePair[] }, { modelId: Id }>('Brand', 'getCarModelGenerations', {
        shape: { data: ['places'] },
        accepts: ['empty'],
      }),
      getPromotionComboEnabled: read<{ isEnabled?: boolean | number }, { categoryId: Id }>(
        'Category',
        'isPromotionComboEnabled',
      ),
      getPromotionComboInfo: read<PromotionComboInfo, { dpId: Id }>('Item', 'getPromotionComboInfo', {
        shape: promotionComboShape,
      }),
    };
  },
});

/**
 * The hooks for car models and generations run on mount and again when their argument changes, so
 * a component has to skip them until a brand or a model is chosen. The lookups by VIN and by
 * attribute wait for a trigger.
 */
export const {
  useGetItemAddInfoQuery,
  useLazyGetItemAddInfoQuery,
  useGetItemEditInfoQuery,
  useItemAddSubmitMutation,
  useItemEditSubmitMutation,
  useUploadItemImageMutation,
  useUploadItemDocumentMutation,
  useLazyGetGeneratedTitleQuery,
  useLazyGetChainAttributesQuery,
  useLazyGetChainAttributesVINQuery,
  useLazyGetModelByBrandQuery,
  useGetCarBrandsQuery,
  useGetCarModelsQuery,
  useGetCarModelGenerationsQuery,
  useGetPromotionComboEnabledQuery,
  useGetPromotionComboInfoQuery,
} = postingApi;

/**
 * Accepting the rules takes no input and names no tag, so it asks for no cached form to be
 * reloaded.
 */
export const useLazyAcceptPostingRulesQuery = asLazyQuery(postingApi.endpoints.acceptPostingRules.useMutation);
