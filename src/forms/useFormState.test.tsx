/*
 * Checks the state behind a form: which values it starts with, what it reports to the screen, and
 * how pictures that arrive late are treated. `open` draws the hook and collects each report in
 * `reported`, so the tests can check both the values and the number of reports. Picking a photo is
 * mocked with a gated promise, which lets a test decide the order in which photos arrive, while
 * messages are read from the app's shared store.
 */
import { act, renderHook } from '@testing-library/react';
import { createGate } from '../../test/createGate';
import type { FormSchema } from '@/api/endpoints/FormSchema';
import i18n from '@/i18n/i18n';
import { pickPictures } from '@/platform/pictures';
import { closeOverlay } from '@/store/overlaySlice';
import { store } from '@/store/store';
import { cameraAccessBottomSheetRef, kActionSheetRef } from '@/ui/sheets/sheetRefs';
import { useFormState } from './useFormState';

jest.mock('@/platform/pictures', () => ({ pickPictures: jest.fn(), reducePicture: async (uri: string) => uri }));

/**
 * Holds the cases that the two kinds of form treat differently: a hidden section, a section given
 * as a list, and empty, zero and null values. The null row must be skipped. `text` is the only
 * part that varies, so another text makes another form definition.
 */
const schema = (text: string): FormSchema => ({
  _sectionOrder: ['_hidden', 'main', 'list'],
  _hidden: { a: { name: 'secret', type: 'text', value: 'x' } },
  main: {
    a: { name: 'title', type: 'text', value: text },
    b: { name: 'note', type: 'textarea', value: '' },
    c: { name: 'news', type: 'checkbox', value: 0 },
    d: { name: 'city', type: 'dropdown', value: null },
    e: { name: 'logo', type: 'asset_logo', value: 'https://kelvo.example/1.jpg' },
    f: { name: 'street', type: 'address', value: [0, 'Main Street, Central', '12'] },
    g: null,
    h: { name: 'kind', type: 'dropdown', data: { Shop: 0, Workshop: 1 }, value: 0 },
  },
  list: [{ name: 'one', type: 'text', value: '1' }],
});

function open(isOlder: boolean) {
  const reported: object[] = [];
  const setValues = (values: object) => void reported.push(values);
  const view = renderHook(
    (data?: FormSchema) => useFormState({ data, setValues, useLegacyApiForMap: true }, { isOlder }),
    {
      initialProps: schema('One'),
    },
  );
  return { reported, ...view };
}

/**
 * The values of a form that isn't older: without the hidden section, the list and the city, whose
 * value is null. The address tuple becomes one text with the building, as `useLegacyApiForMap` is
 * set, and the kind's 0 becomes the string "0".
 */
const start = {
  title: 'One',
  note: '',
  news: 0,
  __asset__logo: 1,
  logo: 'https://kelvo.example/1.jpg',
  street: 'Main Street 12, Central',
  kind: '0',
};

test('the screen gets the values at the start and after each change; only a changed form definition resets them', () => {
  const { reported, result, rerender } = open(false);
  // The empty object is reported first, before the values of the definition.
  expect(reported).toEqual([{}, start]);

  // A password manager fills two rows before the form is drawn again.
  act(() => {
    result.current.setFormValues('title', ' Two ');
    result.current.setFormValues('note', 'Hello');
  });
  const changed = { ...start, title: ' Two ', note: 'Hello' };
  // The second report must hold both changes. This works because `setFormValues` builds on the
  // `latest` ref; the values last drawn would still lack the new title.
  expect(reported.slice(2)).toEqual([{ ...start, title: ' Two ' }, changed]);

  // This is a new object with equal contents. Definitions are compared as JSON, so what people
  // typed stays and nothing is reported.
  rerender(schema('One'));
  expect(result.current.formValues).toEqual(changed);
  expect(reported).toHaveLength(4);

  rerender(schema('Three'));
  expect(result.current.formValues).toEqual({ ...start, title: 'Three' });
  expect(reported[4]).toEqual({ ...start, title: 'Three' });
});

test('an older form starts with what is set, hidden sections and lists too, and passes on trimmed texts', () => {
  const { reported, result } = open(true);
  // Unlike in `start`, the empty note and the unticked checkbox are left out, but the kind's "0"
  // counts as set.
  const older = { secret: 'x', title: 'One', logo: start.logo, street: start.street, kind: '0', one: '1' };
  expect(reported).toEqual([older]);
  act(() => result.current.setFormValues('title', ' Two '));
  // Only the report is trimmed. If the shown text were, too, a space would vanish as soon as it is
  // typed.
  expect(result.current.formValues.title).toBe(' Two ');
  expect(reported[1]).toEqual({ ...older, title: 'Two' });
});

test('a new picture that is deleted gives way to the saved one, unless that was deleted before', () => {
  const { result } = open(false);
  const change = (picture: string) => act(() => result.current.setFormValues('logo', picture));
  const remove = () => {
    act(() => result.current.deletePicture('logo'));
    return result.current.formValues.logo;
  };
  change('file:///new.jpg');
  // The first deletion finds the new picture and returns to the saved one. The second finds the
  // saved one, so the row becomes empty, and so does its entry in `saved`. That is why deleting
  // the newer picture below gives an empty string.
  expect([remove(), remove()]).toEqual([start.logo, '']);
  change('file:///newer.jpg');
  expect(remove()).toBe('');
});

test('of two pictures for a row, the one chosen last counts, and a deletion counts as a choice', async () => {
  // This sheet picks its first entry as soon as it is opened.
  kActionSheetRef.current = { open: ({ onSelect }) => onSelect?.(0), close() {} };
  const { result } = open(false);
  /** Chooses a picture, which comes once the returned function is called. */
  const choose = (picture: string) => {
    const { open: load, opened } = createGate();
    // The answer is set for one call only, so each choice keeps its own picture and gate.
    jest.mocked(pickPictures).mockReturnValueOnce(opened.then(() => [picture]));
    act(() => result.current.choosePicture('logo'));
    return () => act(async () => load());
  };
  const loadFirst = choose('file:///first.jpg');
  const loadSecond = choose('file:///second.jpg');
  await loadSecond();
  // The first photo comes last, but its choice has the lower number, so `setFormValues` drops it.
  await loadFirst();
  expect(result.current.formValues.logo).toBe('file:///second.jpg');

  const loadThird = choose('file:///third.jpg');
  // The deletion takes a number of its own, higher than that of the third photo, which is
  // therefore dropped when it arrives.
  act(() => result.current.deletePicture('logo'));
  await loadThird();
  expect(result.current.formValues.logo).toBe(start.logo);
  await choose('file:///fourth.jpg')();
  expect(result.current.formValues.logo).toBe('file:///fourth.jpg');
});

describe('a form whose photo is still under way', () => {
  const buttonPress = jest.fn();
  const openSettings = jest.fn();
  const shownError = () => store.getState().overlay.message?.title;

  /** Chooses a photo; the phone answers once `end` is called. */
  function choose(answer: () => string[] | 'refused') {
    // `answer` runs only when the gate opens, so one that throws makes the pick fail at that
    // moment and not before.
    const { open: end, opened } = createGate();
    jest.mocked(pickPictures).mockReturnValue(opened.then(answer));
    const form = renderHook(() => useFormState({ data: schema('One'), setValues: () => {}, buttonPress }));
    act(() => form.result.current.choosePicture('logo'));
    return { ...form, end };
  }
  const fail = () => {
    throw new Error('It lies in the cloud');
  };

  beforeEach(() => {
    jest.clearAllMocks();
    jest.spyOn(console, 'error').mockImplementation();
    // The store outlives each test, so a message from the case before would otherwise still be
    // found.
    store.dispatch(closeOverlay());
    kActionSheetRef.current = { open: ({ onSelect }) => onSelect?.(0), close() {} };
    cameraAccessBottomSheetRef.current = { open: openSettings, close() {} };
  });

  test.each([
    { what: 'is sent once it comes', answer: () => ['file:///1.jpg'], isSent: true },
    { what: 'is sent when none was chosen', answer: () => [], isSent: true },
    { what: 'stays when access was refused', answer: () => 'refused' as const, isSent: false, settings: 1 },
    { what: 'stays when it can’t be loaded', answer: fail, isSent: false, message: 'something_went_wrong' },
  ])('$what; the next press sends it anyway', async ({ answer, isSent, settings = 0, message }) => {
    const { result, end } = choose(answer);
    const { submit } = result.current;
    await act(async () => {
      // Both presses come before the photo does, so both have to wait for it.
      const twoPresses = [submit(), submit()];
      end();
      await Promise.all(twoPresses);
    });
    // Asks only whether the form was sent, not how often, as each of the two presses may call
    // `buttonPress`.
    expect(buttonPress.mock.calls.length > 0).toBe(isSent);
    // Even after two presses, the sheet may open only once.
    expect(openSettings).toHaveBeenCalledTimes(settings);
    expect(shownError()).toBe(message && i18n.t(message));

    buttonPress.mockClear();
    // No photo is under way any more, so an earlier refusal or failure must not hold the form back
    // again.
    await result.current.submit();
    expect(buttonPress).toHaveBeenCalledTimes(1);
  });

  test('once it has closed, no error is shown for the photo', async () => {
    const { unmount, end } = choose(fail);
    unmount();
    await act(async () => end());
    // The failure is still logged, which shows that the photo's answer did arrive after the form
    // had closed.
    expect(console.error).toHaveBeenCalled();
    expect(shownError()).toBeUndefined();
  });
});
