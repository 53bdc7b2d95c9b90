import type { ImIDResultReply } from '@/api/endpoints/ImIDReplies';
import { measureTime } from '@/common/measureTime';

/** Nobody reaches for the phone and confirms in less. */
const BEFORE_FIRST_POLL = 5000;
const PAUSE = 700;
const LIMIT = 200_000;

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/**
 * Asks until the person has confirmed or refused, one request after the other. A lost request is asked again. Resolves
 * to nothing when time is up or the attempt has ended.
 */
export async function pollImID(
  ask: () => Promise<ImIDResultReply | null | undefined>,
  attempt: AbortSignal,
): Promise<ImIDResultReply | undefined> {
  await wait(BEFORE_FIRST_POLL);
  // Not a timer: a phone that comes back from the other app late still asks once.
  const passed = measureTime();
  while (!attempt.aborted) {
    const reply = await ask();
    if (reply?.ready) return reply;
    if (passed() >= LIMIT) return undefined;
    await wait(PAUSE);
  }
  return undefined;
}
