import { type AnyShape, fitToShape } from './fitToShape';
import { errorMessageOf } from './refusalOf';

/** Replies that an endpoint may accept besides the expected record or list. */
export type OtherAnswer =
  /** A text in `error_msg`. */
  | 'refusal'
  /** `{}` or `[]`: there is nothing yet, or nothing was found. It is read as a record without fields. */
  | 'empty'
  /** No body at all, read as null. */
  | 'silence';

/** The server answered, but not with what was asked for. */
const unusable = (reply: unknown) => ({
  error: Object.assign(new Error(errorMessageOf(reply) ?? 'The reply is empty'), { name: 'UnusableReplyError', reply }),
});

const isEmpty = (reply: unknown) => typeof reply === 'object' && reply !== null && !Object.keys(reply).length;

type Expected = { shape?: AnyShape; accepts?: readonly OtherAnswer[] };

/** The reply of a read, made to fit its shape. An unusable one counts as a failure, so the cached reply stays. */
export function readReply(reply: unknown, { shape = {}, accepts = [] }: Expected) {
  if (reply === null && accepts.includes('silence')) return { data: null };
  if (errorMessageOf(reply) !== undefined && !accepts.includes('refusal')) return unusable(reply);
  if ((Object(reply) as { hasErrored?: unknown }).hasErrored) return unusable(reply);
  if (isEmpty(reply) && !Array.isArray(shape)) return accepts.includes('empty') ? { data: {} } : unusable(reply);
  const data = fitToShape(reply, shape);
  return data === undefined ? unusable(reply) : { data };
}
