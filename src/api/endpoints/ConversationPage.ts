import type { PageEnvelope } from '@/api/replies';
import type { StoredConversation as Conversation } from '@/store/messagesListSlice';

export type ConversationPage = PageEnvelope<Conversation> & { unreadMessages?: number };
