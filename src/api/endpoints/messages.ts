/*
 * Loads the conversations page by page, a single conversation and the form for writing to a
 * seller; sends and deletes messages; blocks and unblocks people. Blocking or unblocking by
 * message invalidates both 'Blocked' and 'Conversation', so an open conversation and the list of
 * blocked people load again together. Sending a first message invalidates 'UserInfo' instead, the
 * tag under which ads are cached.
 */
import { api } from '@/api/api';
import { mergeConversations } from '@/api/conversationPages';
import { rows } from '@/api/endpointKinds';
import type { Id, ServerReply } from '@/api/replies';
import type { ConversationDetail } from './ConversationDetail';
import type { ConversationPage } from './ConversationPage';
import { type BlockedUsers, blockedUsersShape } from './SecurityReplies';
import type { SendMessageForm, SendMessageReply } from './SendMessageForm';
import { verificationStatusShape } from './VerificationStatusData';

/**
 * `merge` lets `mergeConversations` combine a newly loaded page with the cached ones, where RTK
 * Query would otherwise replace them. In the shapes, '*' stands for each key of `users`, and the
 * fields of the send form sit under the key 0, beside `resume`. `getUnblockUser` invalidates
 * 'Blocked' alone, so unlike `unblockUserByMessageId` it doesn't ask for a conversation to be
 * reloaded.
 */
export const messagesApi = api.injectEndpoints({
  endpoints: (build) => {
    const { post, read, toggle } = rows(build);
    return {
      messagesFetchData: read<ConversationPage, { pg: number; userToken: string | null }>('Message', 'getList', {
        shape: { list: [{ attachment: {}, verification_status: verificationStatusShape }] },
        accepts: ['empty'],
        providesTags: ['Messages'],
        merge: mergeConversations,
      }),
      getMessageInfo: read<ConversationDetail, { sid: Id }>('Message', 'getInfo', {
        shape: {
          users: { '*': { verification_status: verificationStatusShape } },
          list: [{ body: 'text', userLabel: {}, info: [], attachment: {}, notice: {} }],
        },
        // 'AppInit' makes the next sign-in reload a conversation that was refused because the session had ended.
        providesTags: ['AppInit', 'Conversation'],
        // Loading a conversation marks it as read on the server.
        touches: ['Messages'],
      }),
      messageReply: post<ServerReply, { sid: Id }>('Message', 'Reply', {
        touches: ['Messages', 'Conversation'],
      }),
      messageDelete: post<ServerReply & { unreadMessages?: number }, { id: Id }>('Message', 'delete'),
      getSendForm: read<SendMessageForm, { id: Id; uid?: Id }>('Message', 'getSendForm', {
        shape: { 0: { your_name: {}, your_message: {}, attach_my_resume: {} }, resume: {} },
      }),
      messageSend: post<SendMessageReply, { id: Id; uid?: Id }>('Message', 'send', {
        buys: true,
        // The ad and the seller then have the new `conversation_sid`.
        invalidatesTags: ['UserInfo'],
      }),

      blockUserByMessageId: toggle<ServerReply, { id: Id }>('Message', 'blockUserByMessageId', {
        invalidatesTags: ['Blocked', 'Conversation'],
      }),
      unblockUserByMessageId: toggle<ServerReply, { id: Id }>('Message', 'unblockUserByMessageId', {
        invalidatesTags: ['Blocked', 'Conversation'],
      }),
      getBlockedUsers: read<BlockedUsers>('User', 'getBlockedUsers', {
        shape: blockedUsersShape,
        accepts: ['empty', 'silence'],
        providesTags: ['AppInit', 'Blocked'],
      }),
      getUnblockUser: toggle<ServerReply, { id: Id }>('User', 'unblockUser', { invalidatesTags: ['Blocked'] }),
    };
  },
});

/**
 * `messagesFetchData`, `messageReply` and `messageSend` have no hook in this list; they are
 * reached through the exported `messagesApi`.
 */
export const {
  useGetMessageInfoQuery,
  useMessageDeleteMutation,
  useLazyGetSendFormQuery,
  useBlockUserByMessageIdMutation,
  useUnblockUserByMessageIdMutation,
  useGetBlockedUsersQuery,
  useGetUnblockUserMutation,
} = messagesApi;
