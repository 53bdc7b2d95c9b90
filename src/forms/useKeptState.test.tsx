/*
 * Checks that what people write in a form outlives the form when it has a key, and for whom. Each
 * test gets a new store with a signed-in person, and forms opened in it share that store, so a
 * later visit can find what an earlier one left.
 */
import { act, renderHook } from '@testing-library/react';
import { Provider } from 'react-redux';
import { type AppStore, createStore } from '@/store/store';
import { setUserData, userLogout } from '@/store/userSlice';
import { useKeptState } from './useKeptState';

let store: AppStore;
beforeEach(() => {
  store = createStore();
  store.dispatch(setUserData({ userToken: 'first', id: 1 }));
});

/**
 * The copy makes a new initial object at each redraw, as a screen that builds it inline would.
 */
const open = (key?: string, initial: object = {}) =>
  renderHook(() => useKeptState<Record<string, unknown>>(key, { ...initial }), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
type Form = ReturnType<typeof open>;

const write = ({ result }: Form, values: object) =>
  act(() => result.current[1]((earlier) => ({ ...earlier, ...values })));

/** Opens the form, changes `values` and leaves. Returns what the form showed at first. */
const visit = (key?: string, values: object = {}, initial?: object) => {
  const form = open(key, initial);
  // Read before `write`, so a visit returns what earlier visits left and not its own changes.
  const shown = form.result.current[0];
  write(form, values);
  form.unmount();
  return shown;
};

test('what people write is there at the next visit, for the same seller and person, until they empty it', () => {
  visit('review7', { stars: 4 });
  visit('review7', { text: 'Fi' });
  expect(visit('review7')).toEqual({ stars: 4, text: 'Fi' });
  expect(visit('review8')).toEqual({});

  store.dispatch(userLogout());
  // The token is new but the id is the same, so the kept text must still be there.
  store.dispatch(setUserData({ userToken: 'second', id: 1 }));
  expect(visit('review7', { stars: null, text: '' })).toEqual({ stars: 4, text: 'Fi' });
  // Null and an empty string both count as empty, so the whole entry goes, not just its fields.
  expect(store.getState().outbox.unsent).toEqual({});

  visit('review7', { stars: 4 });
  // Another id means another person, who must not see the stars kept just before.
  store.dispatch(setUserData({ userToken: 'other', id: 2 }));
  expect(visit('review7')).toEqual({});
});

test('without a key, each visit begins with the initial value', () => {
  const form = open(undefined, { text: 'Published' });
  write(form, { text: 'Changed' });
  expect(form.result.current[0]).toEqual({ text: 'Changed' });
  expect(visit(undefined, {}, { text: 'Published' })).toEqual({ text: 'Published' });
});

test('a form that is open twice shows what people write in the one above', () => {
  // Both forms use the same key, so a change in one has to redraw the other.
  const [below, above] = [open('c4'), open('c4')];
  write(above, { text: 'At six' });
  expect(below.result.current[0]).toEqual({ text: 'At six' });
});
