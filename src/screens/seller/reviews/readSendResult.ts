import { readErrors } from '@/api/readErrors';
import { refusalOf } from '@/api/refusalOf';
import type { ServerReply } from '@/api/replies';

/** Reads the server's reply to a sent review or answer: after a success, it may contain an empty `errors`. */
export function readSendResult(answer: ServerReply): ServerReply {
  const errors = readErrors(answer.errors).length ? answer.errors : undefined;
  return { ...answer, errors, error_msg: errors ? undefined : refusalOf(answer) };
}
