import { readErrors } from '@/api/readErrors';
import { refusalOf } from '@/api/refusalOf';
import type { ServerReply } from '@/api/replies';

/** The answer to a review or a reply: the server may send empty `errors` beside its thanks. */
export function readSendResult(answer: ServerReply): ServerReply {
  const errors = readErrors(answer.errors).length ? answer.errors : undefined;
  return { ...answer, errors, error_msg: errors ? undefined : refusalOf(answer) };
}
