/*
 * Tests the form hook through a form of two fields that share one check. Most tests begin with a
 * refused submit, which leaves an error on both fields and turns on checking at each change, and
 * then edit the fields to see which errors remain. The helpers read `form.current` anew for each
 * step, because each render returns new values and handlers.
 */
import { act, renderHook } from '@testing-library/react';
import '@/i18n/i18n';
import { useForm } from './useForm';

/**
 * Gets the trimmed text, so 'ab ' counts as two characters and fails, while 'abc ' passes.
 */
const long = (text: string) => (text.length < 3 ? 'too_short' : undefined);
const start = (keepsOtherErrors?: boolean) =>
  renderHook(() => useForm({ login: '', password: '' }, { login: long, password: long }, { keepsOtherErrors })).result;
type Form = ReturnType<typeof start>;

const type = (form: Form, name: 'login' | 'password', text: string) =>
  act(() => form.current.field(name).onChangeText(text));
const messages = ({ current }: Form) => [current.field('login').errorMessage, current.field('password').errorMessage];

/**
 * Typing alone shows no errors; the refused submit brings up both and never calls the action.
 */
function submitTwoShortOnes(form: Form) {
  type(form, 'login', 'a');
  type(form, 'password', 'b');
  expect(messages(form)).toEqual([undefined, undefined]);
  const send = jest.fn();
  act(() => form.current.submit(send));
  expect(send).not.toHaveBeenCalled();
  expect(messages(form)).toEqual(['too_short', 'too_short']);
}

test('emptying a field removes all errors and keeps the other values', () => {
  const form = start();
  submitTwoShortOnes(form);
  type(form, 'login', '');
  expect(messages(form)).toEqual([undefined, undefined]);
  expect(form.current.isDirty).toBe(false);
  expect(form.current.field('password').value).toBe('b');
  // 'a' is too short, yet shows no error: emptying the field also ended the checking at each
  // change.
  type(form, 'login', 'a');
  expect(messages(form)).toEqual([undefined, undefined]);
  expect(form.current.isDirty).toBe(true);
});

test('with `keepsOtherErrors`, each error goes with the next edit of its own field', () => {
  const form = start(true);
  submitTwoShortOnes(form);
  type(form, 'login', '');
  expect(messages(form)).toEqual([undefined, 'too_short']);
  // 'bc' is still too short, but emptying the login has reset the form to unsubmitted, so the edit
  // only removes the old error.
  type(form, 'password', 'bc');
  expect(messages(form)).toEqual([undefined, undefined]);
});

test('once submitted, a field is checked as it changes; a second press waits for the first', async () => {
  const form = start();
  submitTwoShortOnes(form);
  type(form, 'login', 'abc');
  // A change checks its own field alone, so the password keeps its error until it is edited.
  expect(messages(form)).toEqual([undefined, 'too_short']);
  type(form, 'password', 'abc');

  let finish = () => {};
  // The promise stays pending until `finish` is called, which keeps the first submit running
  // during the second press.
  const send = jest.fn(() => new Promise<void>((resolve) => (finish = resolve)));
  act(() => form.current.submit(send));
  act(() => form.current.submit(send));
  expect(send).toHaveBeenCalledTimes(1);
  // The async `act` lets the promise's `finally` run, which has to happen before the form accepts
  // another submit.
  await act(async () => finish());
  act(() => form.current.submit(send));
  expect(send).toHaveBeenCalledTimes(2);
});

test('fields that are filled at once, as by a password manager, all keep their text', () => {
  const form = start();
  // Both handlers come from the same render. If a change built on the rendered values instead of
  // the latest state, the second would wipe out the first.
  const [login, password] = [form.current.field('login'), form.current.field('password')];
  act(() => {
    login.onChangeText('ani');
    password.onChangeText('secret');
  });
  expect([form.current.field('login').value, form.current.field('password').value]).toEqual(['ani', 'secret']);
});

test('checks and actions get the texts without the spaces around them, the fields keep these', () => {
  const form = start();
  type(form, 'login', 'ab ');
  type(form, 'password', ' abc ');
  const send = jest.fn();
  act(() => form.current.submit(send));
  expect(messages(form)).toEqual(['too_short', undefined]);
  type(form, 'login', 'abc ');
  expect(messages(form)).toEqual([undefined, undefined]);
  act(() => form.current.submit(send));
  // One call in all, as the first submit was refused: trimmed values come first, then the texts as
  // typed.
  expect(send.mock.calls).toEqual([
    [
      { login: 'abc', password: 'abc' },
      { login: 'abc ', password: ' abc ' },
    ],
  ]);
  expect(form.current.field('login').value).toBe('abc ');
});
