/*
 * Drives a sheet handle with a fake modal and checks what reaches it. The tests play the modal's
 * part themselves by calling `moves`, `arrives` and `isGone` as a real one would report them. The
 * table compares the whole list of calls, so a surplus call fails just like a missing one.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import { createSheetHandle } from './createSheetHandle';

function makeSheet() {
  const calls: string[] = [];
  const sheet = createSheetHandle();
  sheet.modalRef.current = {
    present: () => calls.push('present'),
    dismiss: () => calls.push('dismiss'),
  } as unknown as BottomSheetModal;
  return { ...sheet, calls };
}

test.each<[string, (sheet: ReturnType<typeof makeSheet>) => void, string[]]>([
  ['closing a sheet that was never open leaves it able to open', ({ handle }) => handle.dismiss(), []],
  [
    'closed before it starts to open, it closes as soon as it does',
    ({ handle, moves }) => {
      handle.present();
      handle.dismiss();
      moves(0);
    },
    ['present', 'dismiss'],
  ],
  [
    'closed before its first movement, it closes once it is open',
    ({ handle, moves, arrives }) => {
      // The first "dismiss" stands for the call that the modal ignores; `arrives` finds the sheet
      // still unwanted and sends the second.
      handle.present();
      moves(0);
      handle.dismiss();
      arrives();
    },
    ['present', 'dismiss', 'dismiss'],
  ],
  [
    'unmounted before it starts to open, it closes as soon as it does',
    ({ handle, modalRef, moves }) => {
      handle.present();
      // React clears a ref like this on unmount. The setter ignores null, so the later dismissal
      // still reaches the modal.
      modalRef.current = null;
      handle.dismiss();
      moves(0);
    },
    ['present', 'dismiss'],
  ],
  [
    'opened while it closes, it opens again',
    ({ handle, moves, isGone }) => {
      handle.present();
      moves(0);
      handle.dismiss();
      handle.present();
      isGone();
    },
    ['present', 'dismiss', 'present'],
  ],
  [
    'closed by dragging, it stays closed',
    ({ handle, moves, isGone }) => {
      // The sheet closes without a call to `dismiss`, so `isGone` must not take the earlier
      // `present` for a new request.
      handle.present();
      moves(0);
      isGone();
      handle.dismiss();
    },
    ['present'],
  ],
])('%s', (_, act, calls) => {
  const sheet = makeSheet();
  act(sheet);
  expect(sheet.calls).toEqual(calls);
});

test('a dismissal that the modal reports twice counts once', () => {
  const { handle, moves, isGone } = makeSheet();
  handle.present();
  moves(0);
  expect([isGone(), isGone()]).toEqual([true, false]);
});

test('a sheet takes taps once it is open, also when dragged back while closing or when `arrives` is missing', () => {
  // Must come before `moves(0)`, which starts the timer that stands in for `arrives`.
  jest.useFakeTimers();
  const { handle, moves, motion } = makeSheet();
  handle.present();
  moves(0);
  expect(motion.get()).toBe('rising');
  jest.runAllTimers();
  expect(motion.get()).toBe('standing');
  moves(-1);
  expect(motion.get()).toBe('leaving');
  moves(0);
  expect(motion.get()).toBe('standing');
});

test('a closing sheet keeps its content; dragged back or opened again, it shows the latest', () => {
  const { handle, moves, isGone, content } = makeSheet();
  content.set('first');
  handle.present();
  moves(0);
  moves(-1);
  content.set('second');
  expect(content.get()).toBe('first');
  moves(0);
  expect(content.get()).toBe('second');
  handle.dismiss();
  content.set('third');
  expect(content.get()).toBe('second');
  // Closing alone doesn't release "third"; `present` does, as it sets the motion back to "rising".
  isGone();
  handle.present();
  expect(content.get()).toBe('third');
});
