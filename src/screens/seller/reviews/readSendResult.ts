import { readErrors } from '@/api/readErrors';
import { refusalOf } from '@/api/refusalOf';
import type { ServerReply } from '@/api/replies';

/** Cleans the reply to a review: the server may send an empty `errors` after a success. */
export function readSendResult(answer: ServerReply): ServerReply {
  const errors = readErrors(answer.errors).length ? answer.errors : undefined;
  return { ...answer, errors, error_msg: errors ? undefined : refusalOf(answer) };
}
