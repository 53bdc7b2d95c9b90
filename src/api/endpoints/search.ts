import { api } from '@/api/api';
import { rows } from '@/api/rows';
import type { SearchEntry } from './SearchEntry';
import type { BusinessDirectory } from './BusinessDirectory';
import type { SectionItemsReply } from './SectionItemsReply';

export const searchApi = api.injectEndpoints({
  endpoints: (build) => {
    const { read } = rows(build);
    return {
      getSectionItems: read<SectionItemsReply | null, Record<string, unknown>>('Category', 'getSectionItems'),
      getAutocomplete: read<SearchEntry[] | null, { term: string }>('Search', 'autocomplete'),
      getBusinessDirector: read<BusinessDirectory, { pg: number; [filter: string]: unknown }>(
        'Business',
        'getDirectory',
      ),
    };
  },
});

export const {
  useGetSectionItemsQuery,
  useLazyGetSectionItemsQuery,
  useLazyGetAutocompleteQuery,
  useGetBusinessDirectorQuery,
} = searchApi;
