import { api } from '@/api/api';
import { rows } from '@/api/rows';
import type { Id } from '@/api/replies';
import { type BusinessHoursData, businessHoursShape } from './BusinessHoursData';
import { type UserInfoPageData, userInfoPageShape } from './UserInfoPageData';

/** The seller by number or short name, and what narrows the ads. */
export type SellerArgument = {
  id?: Id;
  cname?: Id;
  userId?: Id;
  pg?: number;
  q?: string;
  srt?: Id;
  /** The ads that were new to whoever saved the seller have been seen. */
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
