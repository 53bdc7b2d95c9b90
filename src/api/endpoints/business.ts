import { api } from '@/api/api';
import { rows } from '@/api/rows';
import type { Id, ServerReply } from '@/api/replies';
import { type BarChartReply, barChartShape } from './BarChartData';
import {
  type BusinessMenuData,
  businessMenuShape,
  type BusinessStatsData,
  businessStatsShape,
} from './BusinessMenuData';
import { type BusinessSettingsMenuData, businessSettingsMenuShape } from './BusinessSettingsMenuData';
import { askedAnew, type FormSchema } from './FormSchema';

const businessApi = api.injectEndpoints({
  endpoints: (build) => {
    const { post, read } = rows(build);
    return {
      getBusinessInfo: read<BusinessMenuData, string>('User', 'getBusinessInfo', { shape: businessMenuShape }),
      getBusinessInfoStats: read<BusinessStatsData>('User', 'getBusinessInfoStats', {
        shape: businessStatsShape,
        accepts: ['empty'],
      }),
      getBusinessChartData: read<BarChartReply, { type: Id }>('User', 'getBusinessChartData', {
        shape: barChartShape,
        accepts: ['empty'],
      }),
      getBusinessSettingsMenu: read<BusinessSettingsMenuData, string>('User', 'getBusinessSettingsMenu', {
        shape: businessSettingsMenuShape,
        providesTags: ['AppInit'],
      }),

      getBusinessInfoForm: read<FormSchema>('User', 'getBusinessInfoForm', askedAnew),
      setBusinessInfoForm: post<ServerReply>('User', 'getBusinessInfoForm'),
      getBusinessPageForm: read<FormSchema>('User', 'getBusinessPageForm', askedAnew),
      setBusinessPageForm: post<ServerReply>('User', 'getBusinessPageForm'),
      getBusinessAdPagesForm: read<FormSchema>('User', 'getBusinessAdPagesForm', askedAnew),
      setBusinessAdPagesForm: post<ServerReply>('User', 'getBusinessAdPagesForm'),
      getBusinessHoursForm: read<FormSchema>('User', 'getBusinessHoursForm', askedAnew),
      setBusinessHoursForm: post<ServerReply>('User', 'getBusinessHoursForm'),
    };
  },
});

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
