import { api } from '@/api/api';
import { rows } from '@/api/endpointKinds';
import type { Id, ServerReply } from '@/api/replies';
import { uncachedForm, type FormSchema } from './FormSchema';

/** The topics by the titles of their sections; a key that begins with "_" is no section. */
export type HelpIndexData = Record<string, { id: Id; title: string }[]>;

/** A `message` means that the person's message was sent. */
export type ContactSupportReply = ServerReply & { message?: string };

const helpApi = api.injectEndpoints({
  endpoints: (build) => {
    const { post, read } = rows(build);
    return {
      getHelpIndex: read<HelpIndexData>('Help', 'getIndex', { shape: { '*': [{}] }, providesTags: ['AppInit'] }),
      /** `body` is in the site's own small markup. */
      getTopic: read<{ title?: string; body?: string }, { id: Id }>('Help', 'getTopic', {
        shape: { body: 'text' },
        providesTags: ['AppInit'],
      }),
      getContactSupportForm: read<FormSchema>('Help', 'contactSupport', uncachedForm),
      sendContactSupportMessage: post<ContactSupportReply>('Help', 'contactSupport'),
    };
  },
});

export const {
  useGetHelpIndexQuery,
  useGetTopicQuery,
  useGetContactSupportFormQuery,
  useSendContactSupportMessageMutation,
} = helpApi;
