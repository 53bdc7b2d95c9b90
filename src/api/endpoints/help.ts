import { api } from '@/api/api';
import { rows } from '@/api/rows';
import type { Id, ServerReply } from '@/api/replies';
import { askedAnew, type FormSchema } from './FormSchema';

export const helpApi = api.injectEndpoints({
  endpoints: (build) => {
    const { post, read } = rows(build);
    return {
      getHelpIndex: read<ServerReply>('Help', 'getIndex'),
      /** `body` is in the site's own small markup. */
      getTopic: read<{ title?: string; body?: string }, { id: Id }>('Help', 'getTopic'),
      getContactSupportForm: read<FormSchema>('Help', 'contactSupport', askedAnew),
      sendContactSupportMessage: post<ServerReply>('Help', 'contactSupport'),
    };
  },
});

export const {
  useGetHelpIndexQuery,
  useGetTopicQuery,
  useGetContactSupportFormQuery,
  useSendContactSupportMessageMutation,
} = helpApi;
