/**
 * Purchases that still wait for something, the wallet or the money of a top-up, by what they buy. Each may be waited for
 * in several places: a screen that was left goes on, and people may have opened it again. The first that buys ends the rest.
 */
const attempts = new Map<string, AbortController>();

export function joinAttempts(purchase: string) {
  const attempt = attempts.get(purchase) ?? new AbortController();
  attempts.set(purchase, attempt);
  return attempt.signal;
}

export function endAttempts(purchase: string) {
  attempts.get(purchase)?.abort();
  attempts.delete(purchase);
}
