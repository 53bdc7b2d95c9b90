import { act, renderHook } from '@testing-library/react';
import { Provider } from 'react-redux';
import { type AppStore, createStore } from '@/store/store';
import { setUserData, userLogout } from '@/store/userSlice';
import { useKeptState } from './useKeptState';

let mockIsFocused = true;
jest.mock('@react-navigation/native', () => ({ useIsFocused: () => mockIsFocused }));

let store: AppStore;
beforeEach(() => {
  mockIsFocused = true;
  store = createStore();
  store.dispatch(setUserData({ userToken: 'first', id: 1 }));
});

const open = (key?: string, initial: object = {}) =>
  renderHook(() => useKeptState<Record<string, unknown>>(key, { ...initial }), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
type Form = ReturnType<typeof open>;

const write = ({ result: { current } }: Form, values: object) =>
  act(() => current[1]((earlier) => ({ ...earlier, ...values })));

/** What somebody sees who opens the form now. */
const seen = (key?: string, initial?: object) => {
  const { result, unmount } = open(key, initial);
  unmount();
  return result.current[0];
};

test('what people write is there at the next visit, for the same seller and person, until they empty it', () => {
  const form = open('review7');
  write(form, { stars: 4 });
  write(form, { text: 'Fi' });
  form.unmount();
  expect(seen('review7')).toEqual({ stars: 4, text: 'Fi' });
  expect(seen('review8')).toEqual({});
  expect(seen(undefined, { text: 'Published' })).toEqual({ text: 'Published' });

  store.dispatch(userLogout());
  store.dispatch(setUserData({ userToken: 'second', id: 1 }));
  expect(seen('review7')).toEqual({ stars: 4, text: 'Fi' });
  write(open('review7'), { stars: null, text: '' });
  expect(store.getState().outbox.unsent).toEqual({});

  write(open('review7'), { stars: 4 });
  store.dispatch(setUserData({ userToken: 'other', id: 2 }));
  expect(seen('review7')).toEqual({});
});

test('a form that was open twice shows what people did in the one above', () => {
  const [below, above] = [open('c4'), open('c4')];
  write(below, { text: 'At s' });
  mockIsFocused = false;
  below.rerender();
  write(above, { text: 'At six' });
  mockIsFocused = true;
  below.rerender();
  expect(below.result.current[0]).toEqual({ text: 'At six' });
});

const refusal = { data: { error_msg: 'Too short' } };
test.each([
  ['was accepted', { data: { message: 'Thanks' } }, undefined, undefined],
  ['may have arrived', { error: 'lost' }, undefined, undefined],
  ['got lost on its way', { error: 'lost', isMissing: true }, undefined, { text: 'Fine!' }],
  ['was refused', refusal, undefined, { text: 'Fine!' }],
  ['had wrong fields', { data: { errors: { text: 'Too short' } } }, undefined, { text: 'Fine!' }],
  ['met an ended session', { data: { logout: 1 } }, userLogout(), { text: 'Fine!' }],
  ['was refused after somebody else had signed in', refusal, setUserData({ userToken: 'other', id: 2 }), undefined],
])('what %s is kept only if it is certainly unsent', async (_, answer, meanwhile, kept) => {
  const form = open('review7');
  write(form, { text: 'Fine' });
  await act(() =>
    form.result.current[2](async () => {
      expect(store.getState().outbox.unsent).toEqual({});
      if (meanwhile) store.dispatch(meanwhile);
      return answer;
    }),
  );
  expect(form.result.current[0]).toEqual({ text: 'Fine' });
  write(form, { text: 'Fine!' });
  expect(store.getState().outbox.unsent.review7).toEqual(kept);
});
