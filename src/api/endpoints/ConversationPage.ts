import type { Id, PageEnvelope } from '@/api/replies';

export type Conversation = {
  id: Id;
  sid: Id;
  unread?: number;
  [field: string]: unknown;
};

export type ConversationPage = PageEnvelope<Conversation> & { unreadMessages?: number };
