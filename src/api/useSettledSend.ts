import { useRef } from 'react';

type Outcome<Reply> = { data?: Reply; error?: unknown };

/**
 * For what makes something new. A try without an answer may have arrived all the same: `find` asks the server, and gives
 * what stands in for the answer if it has. Until that is known, nothing is sent again while the form stays open; the next
 * one knows nothing of it.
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
