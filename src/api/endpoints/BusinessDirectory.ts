import type { Shape } from '@/api/fitToShape';
import type { Id, PageEnvelope } from '@/api/replies';
import { type UserCardData, userCardShape } from './UserCardData';

export type BusinessDirectoryRow = Pick<
  UserCardData,
  'id' | 'name' | 'rating' | 'business_verified' | 'account_type' | 'verification_status'
> & {
  thumb?: string;
  description?: string;
  /** Both with a label: "Ads: 12". */
  num_ads?: string | number;
  num_followers?: string | number;
};

/** The ids of the categories by their titles, with the number of ads where the server counts them. */
export type DirectoryCategories = Record<string, Id | { id: Id; ads_count?: number }>;

export type BusinessDirectory = PageEnvelope<BusinessDirectoryRow> & { categoryList?: DirectoryCategories };

export const businessDirectoryShape: Shape<BusinessDirectory> = {
  list: [userCardShape],
  categoryList: { '*': 'texts' },
};
