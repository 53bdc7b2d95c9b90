/*
 * Adds the reads for section listings, search suggestions and the business directory to the shared
 * `api`. The directory carries the `AppInit` and `UserInfo` tags, so a change that invalidates
 * either one loads it again while a screen shows it.
 */
import { api } from '@/api/api';
import { rows } from '@/api/endpointKinds';
import { type BusinessDirectory, businessDirectoryShape } from './BusinessDirectory';
import type { SearchEntry } from './SearchEntry';
import { type SectionItemsReply, sectionItemsShape } from './SectionItemsReply';

export const searchApi = api.injectEndpoints({
  endpoints: (build) => {
    const { read } = rows(build);
    return {
      getSectionItems: read<SectionItemsReply, Record<string, unknown>>('Category', 'getSectionItems', {
        shape: sectionItemsShape,
        // A refused search shows as one that found nothing.
        accepts: ['refusal', 'empty'],
      }),
      getAutocomplete: read<SearchEntry[], { term: string }>('Search', 'autocomplete', { shape: [{}] }),
      getBusinessDirector: read<BusinessDirectory, { pg: number; [filter: string]: unknown }>(
        'Business',
        'getDirectory',
        { shape: businessDirectoryShape, accepts: ['empty'], providesTags: ['AppInit', 'UserInfo'] },
      ),
    };
  },
});

/**
 * Suggestions come only as a lazy hook, so nothing is asked until the caller passes a `term`;
 * section items can be read either way.
 */
export const {
  useGetSectionItemsQuery,
  useLazyGetSectionItemsQuery,
  useLazyGetAutocompleteQuery,
  useGetBusinessDirectorQuery,
} = searchApi;
