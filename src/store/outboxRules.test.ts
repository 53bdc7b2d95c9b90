import type { OutgoingReply } from './outboxSlice';
import { findMissing } from './outboxRules';

type State = OutgoingReply['state'];

/** The person's texts in the conversation, then their replies; `written`: how often the text was there before. */
test.each<[string, string[], [text: string, state: State, written?: number | null][], string[]]>([
  ['one that arrived without an answer is there', ['Hi'], [['Hi', 'failed']], []],
  ['one that the server trimmed is there', ['Hi'], [['Hi \n', 'failed']], []],
  ['one that was written before as well is not', ['Hi'], [['Hi', 'failed', 1]], ['Hi failed']],
  ['one that is still under way may be there already', ['Hi'], [['Hi', 'waiting']], []],
  ['one to a conversation that nobody had read may be the last', ['Hi', 'Hi'], [['Hi', 'failed', null]], []],
  ['but none before that', ['Hi', 'Bye'], [['Hi', 'failed', null]], ['Hi failed']],
  [
    'of the same text twice the one with a yes has arrived',
    ['Hi'],
    [
      ['Hi', 'failed'],
      ['Hi', 'sent'],
    ],
    ['Hi failed'],
  ],
  [
    'of the same text twice the second counts on the first',
    ['Hi', 'Hi'],
    [
      ['Hi', 'failed'],
      ['Hi', 'sent', 1],
    ],
    [],
  ],
])('%s', (_, own, replies, missing) => {
  const list = [{ user_id: 2, body: 'Hi' }, ...own.map((body) => ({ user_id: '1', body }))];
  const outgoing = replies.map(([text, state, written = 0]) => ({ text, state, written: written ?? undefined }));
  expect(findMissing(outgoing, list, 1).map(({ text, state }) => `${text} ${state}`)).toEqual(missing);
});
