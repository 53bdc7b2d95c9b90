/*
 * Feeds `findMissing` a table of conversations and sent replies and compares the ones it reports
 * as missing, each written as its text and state. The rows cover altered whitespace, texts that
 * were there before, conversations not loaded beforehand and equal replies competing for one
 * message.
 */
import type { OutgoingReply } from './outboxSlice';
import { findMissing } from './outboxRules';

type State = OutgoingReply['state'];

/**
 * Each row: its title; the user's messages in the conversation; the replies that the app has sent; those that are
 * missing. `written` is how often the conversation had the reply's text before.
 */
test.each<[string, string[], [text: string, state: State, written?: number | null][], string[]]>([
  ['a failed reply that the conversation contains has arrived', ['Hi'], [['Hi', 'failed']], []],
  ['a failed reply has arrived, even if the server has trimmed it', ['Hi'], [['Hi \n', 'failed']], []],
  [
    'a failed reply has arrived, even if a browser has sent other line breaks',
    ['Hi\r\nyou'],
    [['Hi\nyou', 'failed']],
    [],
  ],
  ['a failed reply is missing if the same text was only sent before', ['Hi'], [['Hi', 'failed', 1]], ['Hi failed']],
  ['a reply that is still under way may be in the conversation already', ['Hi'], [['Hi', 'waiting']], []],
  [
    'if the conversation wasn’t loaded before, an equal last message counts as the reply',
    ['Hi', 'Hi'],
    [['Hi', 'failed', null]],
    [],
  ],
  [
    'if the conversation wasn’t loaded before, an equal earlier message doesn’t count',
    ['Hi', 'Bye'],
    [['Hi', 'failed', null]],
    ['Hi failed'],
  ],
  [
    'of two equal replies the confirmed one has arrived',
    ['Hi'],
    [
      ['Hi', 'failed'],
      ['Hi', 'sent'],
    ],
    ['Hi failed'],
  ],
  [
    'two equal replies have both arrived if the conversation has the text twice',
    ['Hi', 'Hi'],
    [
      ['Hi', 'failed'],
      ['Hi', 'sent', 1],
    ],
    [],
  ],
])('%s', (_, own, replies, missing) => {
  // The other person's "Hi" opens every conversation and must never count as the user's. The
  // user's own id is text here but the number 1 in the call, so the match has to hold across both
  // types.
  const list = [{ user_id: 2, body: 'Hi' }, ...own.map((body) => ({ user_id: '1', body }))];
  // The default 0 replaces only an omitted `written`; null passes through and becomes undefined,
  // which stands for a conversation that wasn't loaded before.
  const outgoing = replies.map(([text, state, written = 0]) => ({ text, state, written: written ?? undefined }));
  // The state is part of the result because two replies with equal text can't be told apart
  // without it.
  expect(findMissing(outgoing, list, 1).map(({ text, state }) => `${text} ${state}`)).toEqual(missing);
});
