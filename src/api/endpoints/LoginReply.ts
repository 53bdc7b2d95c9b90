import type { Id } from '@/api/replies';
import type { SessionData } from './SessionData';

/** A session, a challenge for a second factor, or a refusal. */
export type LoginReply = Partial<SessionData> & {
  error_msg?: unknown;
  twofactor?: boolean | number;
  hash?: string;
  info?: string;
  user_id?: Id;
};
