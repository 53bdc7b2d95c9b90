import { useRef } from 'react';
import type { Outcome } from './replies';

/**
 * For requests that create something. One without an answer may have succeeded: `find` then looks for the result on the
 * server, and returns it in place of the answer. Until `find` has succeeded, nothing is sent again while the form stays
 * open.
 */
export function useSettledSend<Argument, Reply>(
  send: (argument: Argument) => PromiseLike<Outcome<Reply>>,
  find: () => PromiseLike<Outcome<Reply>>,
) {
  const isInDoubt = useRef(false);

  const settle = async () => {
    const found = await find();
    isInDoubt.current = !!found.error;
    return found;
  };

  return async (argument: Argument): Promise<Outcome<Reply>> => {
    const earlier: Outcome<Reply> = isInDoubt.current ? await settle() : {};
    if (earlier.data || earlier.error) return earlier;
    const answer = await send(argument);
    if (!answer.error) return answer;
    const { data } = await settle();
    return data ? { data } : answer;
  };
}
