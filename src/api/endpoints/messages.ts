import { api } from '@/api/api';
import { mergeConversations } from '@/api/conversationPages';
import { rows } from '@/api/rows';
import type { Id, ServerReply } from '@/api/replies';
import type { ConversationPage } from './ConversationPage';

export const messagesApi = api.injectEndpoints({
  endpoints: (build) => {
    const { post, read, toggle } = rows(build);
    return {
      messagesFetchData: read<ConversationPage, { pg: number; userToken: string | null }>('Message', 'getList', {
        shape: { list: [{}] },
        accepts: ['empty'],
        providesTags: ['Messages'],
        merge: mergeConversations,
      }),
      getMessageInfo: read<ServerReply, { sid: string }>('Message', 'getInfo'),
      messageReply: post<ServerReply, { sid: string }>('Message', 'Reply'),
      messageDelete: post<ServerReply, { id: Id }>('Message', 'delete'),
      getSendForm: read<ServerReply, { id: Id; uid?: Id }>('Message', 'getSendForm'),
      messageSend: post<ServerReply, { id: Id; uid?: Id }>('Message', 'send'),

      blockUserByMessageId: toggle<ServerReply, { id: Id }>('Message', 'blockUserByMessageId', {
        invalidatesTags: ['Blocked'],
      }),
      unblockUserByMessageId: toggle<ServerReply, { id: Id }>('Message', 'unblockUserByMessageId', {
        invalidatesTags: ['Blocked'],
      }),
      getBlockedUsers: read<ServerReply>('User', 'getBlockedUsers', {
        accepts: ['empty'],
        providesTags: ['AppInit', 'Blocked'],
      }),
      getUnblockUser: toggle<ServerReply, { id: Id }>('User', 'unblockUser', { invalidatesTags: ['Blocked'] }),
    };
  },
});

export const {
  useMessagesFetchDataQuery,
  useLazyGetMessageInfoQuery,
  useMessageReplyMutation,
  useMessageDeleteMutation,
  useLazyGetSendFormQuery,
  useMessageSendMutation,
  useBlockUserByMessageIdMutation,
  useUnblockUserByMessageIdMutation,
  useGetBlockedUsersQuery,
  useGetUnblockUserMutation,
} = messagesApi;
