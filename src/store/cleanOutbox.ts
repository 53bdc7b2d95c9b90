import { endReplies, type OutboxState } from './outboxSlice';

/**
 * Replies that were being sent when the app closed count as failed. Converts first messages of earlier versions, which
 * stored only their text: in `returned` if it may have arrived, otherwise in `unsent`.
 */
export function cleanOutbox(outbox: Partial<OutboxState>): Partial<OutboxState> {
  const { unsent = {}, returned = {} } = outbox;
  const isFirstMessage = ([key, text]: [string, unknown]) => key.startsWith('{') && typeof text === 'string';

  for (const [key, text] of Object.entries(unsent).filter(isFirstMessage)) unsent[key] = { text };
  for (const [key, text] of Object.entries(returned).filter(isFirstMessage)) {
    unsent[key] = { text, mayHaveArrived: true };
    delete returned[key];
  }
  return { ...endReplies(outbox), unsent, returned };
}
