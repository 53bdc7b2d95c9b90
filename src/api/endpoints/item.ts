/*
 * Loads one ad by its id, its neighbours and its report form, sends the report, and loads a story.
 * The ad carries the 'UserInfo' tag, so mutations elsewhere that invalidate this tag, such as
 * sending a message or a review, make an ad on screen load again.
 */
import { api } from '@/api/api';
import { asLazyQuery } from '@/api/asLazyQuery';
import { rows } from '@/api/endpointKinds';
import type { Id, ServerReply } from '@/api/replies';
import type { AdTypeEnum } from '@/common/enums';
import { type ItemViewData, itemViewShape } from './ItemViewData';
import { type ReportItemForm, type ReportItemReply, reportItemShape } from './ReportItemForm';
import { type StoryData, storyShape } from './StoryData';

/**
 * The empty `touches` of `callItem` says that a call makes no reply outdated, so reads that are
 * loading at that moment needn't be repeated.
 */
export const itemApi = api.injectEndpoints({
  endpoints: (build) => {
    const { act, post, read } = rows(build);
    return {
      getItemById: read<ItemViewData, { id: Id; mode?: AdTypeEnum; includeAllPosts?: boolean }>('Item', 'getInfo', {
        shape: itemViewShape,
        providesTags: ['UserInfo'],
      }),
      callItem: act<ServerReply, { id: Id }>('Item', 'call', { touches: [] }),
      getNeighbors: read<object, { id: Id }>('Item', 'getNeighbors'),
      getReportItemInfo: read<ReportItemForm[], { id: Id }>('Item', 'getReportItemInfo', { shape: [reportItemShape] }),
      reportItem: post<ReportItemReply>('Item', 'reportItem', { buys: true }),
      getStory: read<StoryData, { id: Id }>('Story', 'getData', { shape: storyShape, providesTags: ['AppInit'] }),
    };
  },
});

/**
 * An ad loads only when its hook is triggered; a story loads on mount.
 */
export const {
  useLazyGetItemByIdQuery,
  useLazyGetNeighborsQuery,
  useLazyGetReportItemInfoQuery,
  useReportItemMutation,
  useGetStoryQuery,
} = itemApi;

export const useLazyCallItemQuery = asLazyQuery(itemApi.endpoints.callItem.useMutation);
