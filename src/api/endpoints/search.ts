import { api } from '@/api/api';
import { createPaginatedListQueryConfig } from '@/api/pagedList';
import { rows } from '@/api/rows';
import type { Id, PageEnvelope, ServerReply } from '@/api/replies';

export type DirectoryRow = ServerReply & { id: Id };

export const searchApi = api.injectEndpoints({
  endpoints: (build) => {
    const { read } = rows(build);
    return {
      getSectionItems: read<ServerReply, Record<string, unknown>>('Category', 'getSectionItems'),
      getAutocomplete: read<ServerReply, { term: string }>('Search', 'autocomplete'),
      getBusinessDirector: read<PageEnvelope<DirectoryRow>, { pg: number; [filter: string]: unknown }>(
        'Business',
        'getDirectory',
        { ...createPaginatedListQueryConfig() },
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
