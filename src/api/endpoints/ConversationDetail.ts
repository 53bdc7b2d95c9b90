import type { Id } from '@/api/replies';
import type { AccountType } from '@/common/enums';
import type { UserCardData } from './UserCardData';

export type ConversationUser = {
  name?: string;
  avatar?: string;
  /** 1 is a logo. */
  avatar_type?: number;
  account_type?: AccountType;
  isVerified?: boolean;
  business_verified?: boolean;
  verification_status?: UserCardData['verification_status'];
};

export type ConversationMessage = {
  user_id: Id;
  date?: string;
  body?: string;
  userLabel?: { label: string; color?: string; bgcolor?: string };
  info?: string[];
  attachment?: { type: string; id: Id; icon?: string; name?: string };
  notice?: { title?: string; body?: string };
};

/** A conversation with its messages, the oldest first. */
export type ConversationDetail = {
  id?: Id;
  users?: Record<string, ConversationUser>;
  list?: ConversationMessage[];
  /** The ad that it is about. */
  title?: string;
  thumbnail?: string;
  item_id?: Id;
  item_deleted?: number;
  is_read_by_other_user?: boolean | number;
  blocked?: boolean | number;
  /** Comes alone when the conversation is deleted. */
  message?: string;
};

/** Whether it was deleted, here or on another device: the reply then has only a `message`. */
export const isGone = ({ id, message }: ConversationDetail) => id === undefined && !!message;
