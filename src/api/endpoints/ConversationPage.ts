import type { Id, PageEnvelope } from '@/api/replies';
import type { AccountType } from '@/common/enums';
import type { UserCardData } from './UserCardData';

/** One row of the inbox. */
export type Conversation = {
  id: Id;
  sid: Id;
  /** The name of the other person. */
  name?: string;
  avatar?: string;
  /** 1 is a logo. */
  avatartype?: number;
  account_type?: AccountType;
  isVerified?: boolean;
  business_verified?: boolean;
  verification_status?: UserCardData['verification_status'];
  /** 1 while there is something to read. */
  unread?: number;
  /** The title of the ad that the conversation is about. */
  title?: string;
  preview?: string;
  attachment?: { icon?: string; name?: string };
};

export type ConversationPage = PageEnvelope<Conversation> & { unreadMessages?: number };
