import i18n from '@/i18n/i18n';
import { closeOverlay, openMessageOverlay } from './overlaySlice';
import { store } from './store';
import { withLoadingVeil } from './withLoadingVeil';

const overlay = () => store.getState().overlay;

beforeEach(() => store.dispatch(closeOverlay()));

test.each([
  ['a success', async () => ({ data: { ok: 1 } }), { ok: 1 }, undefined],
  [
    'a reply with an empty list of errors',
    async () => ({ data: { ok: 1, error_msg: [] } }),
    { ok: 1, error_msg: [] },
    undefined,
  ],
  ['a refusal', async () => ({ data: { error_msg: [{ message: 'Too late' }] } }), undefined, 'Too late'],
  ['a refusal without words', async () => ({ data: { error_msg: {} } }), undefined, 'something_went_wrong'],
  ['no reply', async () => ({ error: new Error('FETCH_ERROR') }), undefined, 'server_error'],
  [
    'a request that throws',
    () => {
      throw new Error('No such file');
    },
    undefined,
    'server_error',
  ],
])('%s ends the veil and then tells what went wrong', async (_, request, reply, message) => {
  const running = withLoadingVeil<object>(request);
  expect(overlay().active).toBe(true);
  expect(await running).toEqual(reply);
  expect(overlay().active).toBe(false);
  expect(overlay().message?.title).toBe(message && i18n.t(message));
});

test('a message that the request opened itself stays', async () => {
  await withLoadingVeil(async () => {
    store.dispatch(openMessageOverlay({ title: 'Saved' }));
    return { data: { ok: 1 } };
  });
  expect(overlay().message?.title).toBe('Saved');
});
