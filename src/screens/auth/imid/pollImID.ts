import type { ImIDResultReply } from '@/api/endpoints/ImIDReplies';
import { ImIDResult } from '@/common/enums';
import { measureTime } from '@/common/measureTime';

/** In ms: nobody confirms faster than this. */
const BEFORE_FIRST_POLL = 5000;
const PAUSE = 700;
const LIMIT = 200_000;

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/**
 * Asks the server, one request after the other, until the person has confirmed or refused. Failed requests are
 * repeated. Whoever hasn't confirmed within the time limit counts as having cancelled. Resolves to undefined if the last
 * request failed, too, or when `attempt` is aborted.
 */
export async function pollImID(
  ask: () => Promise<ImIDResultReply | null | undefined>,
  attempt: AbortSignal,
): Promise<ImIDResultReply | undefined> {
  await wait(BEFORE_FIRST_POLL);
  // Checked after each request, not by a timer: a late return from the other app still leads to one more request.
  const passed = measureTime();
  while (!attempt.aborted) {
    const reply = await ask();
    if (reply?.ready) return reply;
    if (passed() >= LIMIT) return reply ? { authResult: ImIDResult.Canceled } : undefined;
    await wait(PAUSE);
  }
  return undefined;
}
