/*
 * Drives `withLoadingVeil` against the real store and reads the overlay slice to see what the
 * person would see. Most cases follow one path: the veil goes up, the request ends, the veil comes
 * down, and a message shows if there was a failure. The later tests cover requests that overlap
 * and a request that opens a message of its own.
 */
import i18n from '@/i18n/i18n';
import { closeOverlay, openMessageOverlay } from './overlaySlice';
import { store } from './store';
import { withLoadingVeil } from './withLoadingVeil';

const overlay = () => store.getState().overlay;

// The store is shared by the whole module, so a message left by one case would otherwise show up
// in the next.
beforeEach(() => store.dispatch(closeOverlay()));

test.each([
  ['a success', async () => ({ data: { ok: 1 } }), { ok: 1 }, undefined],
  [
    'a reply with an empty list of errors',
    async () => ({ data: { ok: 1, error_msg: [] } }),
    { ok: 1, error_msg: [] },
    undefined,
  ],
  ['an empty body', async () => ({ data: null }), {}, undefined],
  ['work that came to nothing', async () => ({}), undefined, undefined],
  ['a refusal', async () => ({ data: { error_msg: [{ message: 'Too late' }] } }), undefined, 'Too late'],
  ['a refusal without an error', async () => ({ data: { success: 0, message: 'Too late' } }), undefined, 'Too late'],
  ['a refusal without words', async () => ({ data: { error_msg: {} } }), undefined, 'something_went_wrong'],
  [
    'no reply, though an earlier one is cached',
    async () => ({ data: { ok: 1 }, error: new Error('FETCH_ERROR') }),
    undefined,
    'server_error',
  ],
  [
    'a read that was refused',
    async () => ({ error: Object.assign(new Error(), { reply: { error_msg: 'Too late' } }) }),
    undefined,
    'Too late',
  ],
  [
    'a request that throws',
    () => {
      // Thrown at once instead of as a rejected promise; `settle` calls the request inside a
      // `then`, which turns both into the same failure.
      throw new Error('No such file');
    },
    undefined,
    'server_error',
  ],
])('%s ends the veil and then tells what went wrong', async (_, request, reply, message) => {
  // Not awaited yet: the veil is raised before the first await inside, so it must already be up on
  // the next line.
  const running = withLoadingVeil<object | null>(request);
  expect(overlay().active).toBe(true);
  expect(await running).toEqual(reply);
  expect(overlay().active).toBe(false);
  // i18next returns a key that it can't translate, so 'Too late' passes unchanged while
  // 'server_error' becomes its translation; undefined stays undefined, meaning no message.
  expect(overlay().message?.title).toBe(message && i18n.t(message));
});

test('an empty body is checked like any reply', async () => {
  // Destructuring null would throw; it works because a null body reaches `errorOf` as {}.
  const errorOf = ({ hash }: { hash?: string }) => (hash ? undefined : 'No code was sent');
  expect(await withLoadingVeil(async () => ({ data: null as never }), { errorOf })).toBeUndefined();
  expect(overlay().message?.title).toBe('No code was sent');
});

test('the veil stays until the last request has ended, and then the first failure shows', async () => {
  const answers: ((data: object) => void)[] = [];
  const requests = [0, 1, 2].map((position) =>
    withLoadingVeil(
      () => new Promise<{ data: object }>((resolve) => (answers[position] = (data) => resolve({ data }))),
    ),
  );
  // Requests start one microtask after the call, so `answers` is still empty until this wait is
  // over.
  await Promise.resolve();
  const end = (position: number, data: object) => {
    answers[position](data);
    return requests[position];
  };
  // Ending order is 1, 0, 2, so the running count goes 3, 2, 1, 0. 'Too late' is kept from the
  // first end, and 'Too early' doesn't replace it.
  expect(await end(1, { error_msg: 'Too late' })).toBeUndefined();
  expect(await end(0, { ok: 1 })).toEqual({ ok: 1 });
  expect(overlay()).toMatchObject({ active: true, message: null });
  await end(2, { error_msg: 'Too early' });
  expect(overlay()).toMatchObject({ active: false, message: { title: 'Too late' } });
});

test('a message that the request opened itself stays', async () => {
  await withLoadingVeil(async () => {
    store.dispatch(openMessageOverlay({ title: 'Saved' }));
    return { data: { ok: 1 } };
  });
  expect(overlay().message?.title).toBe('Saved');
});
