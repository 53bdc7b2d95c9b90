import { api } from '@/api/api';
import { rows } from '@/api/endpointKinds';
import type { Id } from '@/api/replies';
import { type BusinessHoursData, businessHoursShape } from './BusinessHoursData';
import { type UserInfoPageData, userInfoPageShape } from './UserInfoPageData';

/** The seller by id or short name (`cname`), and the filters for the ads. */
export type SellerArgument = {
  id?: Id;
  cname?: Id;
  userId?: Id;
  pg?: number;
  q?: string;
  srt?: Id;
  /** 1: the person who saved the seller has seen the new ads. */
  reset_saved_info?: 1;
  [filter: string]: unknown;
};

export const sellersApi = api.injectEndpoints({
  endpoints: (build) => {
    const { read } = rows(build);
    const page = { shape: userInfoPageShape, providesTags: ['UserInfo'] } as const;
    return {
      getUserInfo: read<UserInfoPageData, SellerArgument>('User', 'getInfo', page),
      getUserInfoByCname: read<UserInfoPageData, SellerArgument>('User', 'getInfoByCname', page),
      getBusinessHours: read<BusinessHoursData, { id: Id }>('User', 'getBusinessHours', {
        accepts: ['empty'],
        shape: businessHoursShape,
        providesTags: ['UserInfo'],
      }),
    };
  },
});

export const { useGetBusinessHoursQuery } = sellersApi;
