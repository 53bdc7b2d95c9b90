import { api } from '@/api/api';
import { rows } from '@/api/rows';
import type { Id, ServerReply } from '@/api/replies';

type SellerArgument = {
  id?: Id;
  cname?: Id;
  userId?: Id;
  pg?: number;
  reset_saved_info?: 1;
  [filter: string]: unknown;
};

export const sellersApi = api.injectEndpoints({
  endpoints: (build) => {
    const { read } = rows(build);
    return {
      getUserInfo: read<ServerReply, SellerArgument>('User', 'getInfo', { providesTags: ['UserInfo'] }),
      getUserInfoByCname: read<ServerReply, SellerArgument>('User', 'getInfoByCname', { providesTags: ['UserInfo'] }),
      getBusinessHours: read<ServerReply, { id: Id }>('User', 'getBusinessHours'),
    };
  },
});

export const { useLazyGetUserInfoQuery, useLazyGetUserInfoByCnameQuery, useGetBusinessHoursQuery } = sellersApi;
