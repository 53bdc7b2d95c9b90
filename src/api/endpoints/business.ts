/*
 * Loads the menu, statistics, chart and settings menu of a business, and reads and saves four
 * forms about it. Each form has a pair of endpoints on the same server method, a `read` for its
 * `FormSchema` and a `post` for the answers. Saving invalidates 'Business', which both menus
 * provide, so they load again while in use. The statistics and the chart carry only 'AppInit',
 * which is not among the tags that `business` lists.
 */
import { api } from '@/api/api';
import { alsoOnHomepage, rows } from '@/api/endpointKinds';
import type { Id, ServerReply } from '@/api/replies';
import { type BarChartReply, barChartShape } from './BarChartData';
import {
  type BusinessMenuData,
  businessMenuShape,
  type BusinessStatsData,
  businessStatsShape,
} from './BusinessMenuData';
import { type BusinessSettingsMenuData, businessSettingsMenuShape } from './BusinessSettingsMenuData';
import { uncachedForm, type FormSchema } from './FormSchema';

/** For forms that change what others see of a business, and its own menus. */
const business = { invalidatesTags: ['Business', 'AccountMenu', 'UserInfo'] } as const;

/**
 * Not exported, so other files use the hooks below. Endpoint names must be unique across the
 * shared `api`, since by default `injectEndpoints` doesn't replace an endpoint that already
 * exists.
 */
const businessApi = api.injectEndpoints({
  endpoints: (build) => {
    // Within a form's pair, only `read` or `post` tells loading from saving, as both pass the same
    // two strings; change these in both places.
    const { post, read } = rows(build);
    return {
      getBusinessInfo: read<BusinessMenuData, string>('User', 'getBusinessInfo', {
        shape: businessMenuShape,
        providesTags: ['Business'],
      }),
      getBusinessInfoStats: read<BusinessStatsData>('User', 'getBusinessInfoStats', {
        shape: businessStatsShape,
        accepts: ['empty'],
        providesTags: ['AppInit'],
      }),
      getBusinessChartData: read<BarChartReply, { type: Id }>('User', 'getBusinessChartData', {
        shape: barChartShape,
        accepts: ['empty'],
        providesTags: ['AppInit'],
      }),
      getBusinessSettingsMenu: read<BusinessSettingsMenuData, string>('User', 'getBusinessSettingsMenu', {
        shape: businessSettingsMenuShape,
        providesTags: ['AppInit', 'Business'],
      }),

      getBusinessInfoForm: read<FormSchema>('User', 'getBusinessInfoForm', uncachedForm),
      setBusinessInfoForm: post<ServerReply>('User', 'getBusinessInfoForm', business),
      getBusinessPageForm: read<FormSchema>('User', 'getBusinessPageForm', uncachedForm),
      setBusinessPageForm: post<ServerReply>('User', 'getBusinessPageForm', {
        invalidatesTags: alsoOnHomepage(...business.invalidatesTags),
      }),
      getBusinessAdPagesForm: read<FormSchema>('User', 'getBusinessAdPagesForm', uncachedForm),
      setBusinessAdPagesForm: post<ServerReply>('User', 'getBusinessAdPagesForm', business),
      getBusinessHoursForm: read<FormSchema>('User', 'getBusinessHoursForm', uncachedForm),
      setBusinessHoursForm: post<ServerReply>('User', 'getBusinessHoursForm', business),
    };
  },
});

/**
 * The hook names are derived from the endpoint names: `getBusinessHoursForm` gives
 * `useGetBusinessHoursFormQuery`, and `setBusinessHoursForm` gives
 * `useSetBusinessHoursFormMutation`. Renaming an endpoint therefore means renaming its hook here
 * and wherever it is used.
 */
export const {
  useGetBusinessInfoQuery,
  useGetBusinessInfoStatsQuery,
  useGetBusinessChartDataQuery,
  useGetBusinessSettingsMenuQuery,
  useGetBusinessInfoFormQuery,
  useSetBusinessInfoFormMutation,
  useGetBusinessPageFormQuery,
  useSetBusinessPageFormMutation,
  useGetBusinessAdPagesFormQuery,
  useSetBusinessAdPagesFormMutation,
  useGetBusinessHoursFormQuery,
  useSetBusinessHoursFormMutation,
} = businessApi;
