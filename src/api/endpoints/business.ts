import { api } from '@/api/api';
import { rows } from '@/api/rows';
import type { Id, ServerReply } from '@/api/replies';

export const businessApi = api.injectEndpoints({
  endpoints: (build) => {
    const { post, read } = rows(build);
    return {
      getBusinessInfo: read<ServerReply, string>('User', 'getBusinessInfo'),
      getBusinessInfoStats: read<ServerReply>('User', 'getBusinessInfoStats'),
      getBusinessChartData: read<ServerReply, { type: Id }>('User', 'getBusinessChartData'),
      getBusinessSettingsMenu: read<ServerReply, string>('User', 'getBusinessSettingsMenu', {
        providesTags: ['AppInit'],
      }),

      getBusinessInfoForm: read<ServerReply>('User', 'getBusinessInfoForm'),
      setBusinessInfoForm: post<ServerReply>('User', 'getBusinessInfoForm'),
      getBusinessPageForm: read<ServerReply>('User', 'getBusinessPageForm'),
      setBusinessPageForm: post<ServerReply>('User', 'getBusinessPageForm'),
      getBusinessAdPagesForm: read<ServerReply>('User', 'getBusinessAdPagesForm'),
      setBusinessAdPagesForm: post<ServerReply>('User', 'getBusinessAdPagesForm'),
      getBusinessHoursForm: read<ServerReply>('User', 'getBusinessHoursForm'),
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
