/*
 * Checks, with a test server and the app's store, that a review whose answer went missing is
 * neither lost nor published twice. `review` keeps a draft and sends it, `published` reads what
 * the server has, and `unsent` reads what the app still holds. Planned failures for sending and
 * for the review counters decide what the app can find out.
 */
import { startTestApp } from '../../../../test/startTestApp';
import { sendKept } from '@/forms/sendKept';
import { writingKept } from '@/store/outboxSlice';
import { setUserData } from '@/store/userSlice';
import { sendReview } from './sendReview';

const { market, store } = startTestApp();

// Each test starts without reviews on the server and with user 1 signed in.
beforeEach(() => {
  market.state().reviews = [];
  store.dispatch(setUserData({ userToken: 't', id: 1 }));
});

/** Writes to a seller as the form does, and sends it. */
async function review(sellerId: number, text: string) {
  const keptAs = `review${sellerId}`;
  store.dispatch(writingKept([keptAs, { rating: 5, review: text }]));
  const body = new FormData();
  body.append('rating', '5');
  body.append('review', text);
  return store.dispatch(sendKept(keptAs, () => store.dispatch(sendReview(sellerId, keptAs, body))));
}

/**
 * The newest review comes first, so 'Great' sent after 'Fine' gives ['2: Great', '2: Fine'].
 */
const published = () => market.state().reviews.map(({ userId, text }) => `${userId}: ${String(text)}`);
const unsent = () => Object.keys(store.getState().outbox.unsent);

/** Sends a review of seller 2 that gets no answer. The app can't find out at once whether it has arrived. */
async function reviewInDoubt(fate: 'lose' | 'drop') {
  // With 'lose', the review arrives and only the answer is missing; with 'drop', the review itself
  // never arrives. The app sees an error in both cases.
  market.plan({ method: 'User/sendReview', times: 1, [fate]: true });
  // The newest plan is used first: the first count succeeds.
  market.plan({ method: 'User/getReviewCounters', times: 1, drop: true });
  market.plan({ method: 'User/getReviewCounters', times: 1 });
  expect(await review(2, 'Fine')).toHaveProperty('error');
  expect(unsent()).toEqual(['review2']);
}

// The columns after the name are the fate of the first review, the seller and text of the second,
// then what is published and what is still unsent.
test.each([
  ['the same review is published once', 'lose', 2, 'Fine', ['2: Fine'], []],
  ['the same review is sent again if it was lost', 'drop', 2, 'Fine', ['2: Fine'], []],
  ['another text for the same seller goes out, too', 'lose', 2, 'Great', ['2: Great', '2: Fine'], []],
  ['so does the same text for another seller', 'lose', 3, 'Fine', ['3: Fine', '2: Fine'], []],
  ['a lost review is still there after one for another seller', 'drop', 3, 'Fine', ['3: Fine'], ['review2']],
] as const)('after a review without an answer, %s', async (_, fate, sellerId, text, all, left) => {
  await reviewInDoubt(fate);
  expect(await review(sellerId, text)).toHaveProperty('data.message');
  expect(published()).toEqual(all);
  expect(unsent()).toEqual(left);
});

test('a review whose answer was lost is confirmed at once if the server counts it', async () => {
  // No failure is planned for the counters here, so the app can settle the matter within the same
  // attempt.
  market.plan({ method: 'User/sendReview', times: 1, lose: true });
  expect(await review(2, 'Fine')).toHaveProperty('data.message');
  expect(unsent()).toEqual([]);
});

test('a review waits while the connection fails, but not if the server won’t count the earlier ones', async () => {
  market.plan({ method: 'User/getReviewCounters', times: 1, drop: true });
  expect(await review(2, 'Fine')).toHaveProperty('error');
  // The dropped count stops the attempt before anything is sent, and the review stays kept.
  expect([published(), unsent()]).toEqual([[], ['review2']]);
  market.plan({ method: 'User/getReviewCounters', times: 1, status: 500 });
  // A status of 500 is still an answer from the server, so the review goes out without a count.
  expect(await review(2, 'Fine')).toHaveProperty('data.message');
  expect([published(), unsent()]).toEqual([['2: Fine'], []]);
});
