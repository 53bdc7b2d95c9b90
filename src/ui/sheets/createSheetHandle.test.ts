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
    'closed before it began to rise, it goes as soon as it does',
    ({ handle, rises }) => {
      handle.present();
      handle.dismiss();
      rises();
    },
    ['present', 'dismiss'],
  ],
  [
    'closed before its first move, it goes as soon as it has arrived',
    ({ handle, rises, arrives }) => {
      handle.present();
      rises();
      handle.dismiss();
      arrives();
    },
    ['present', 'dismiss', 'dismiss'],
  ],
  [
    'left by its screen before it began to rise, it goes as soon as it does',
    ({ handle, modalRef, rises }) => {
      handle.present();
      modalRef.current = null;
      handle.dismiss();
      rises();
    },
    ['present', 'dismiss'],
  ],
  [
    'opened while it leaves, it comes back',
    ({ handle, rises, isGone }) => {
      handle.present();
      rises();
      handle.dismiss();
      handle.present();
      isGone();
    },
    ['present', 'dismiss', 'present'],
  ],
  [
    'dragged away, it stays away',
    ({ handle, rises, isGone }) => {
      handle.present();
      rises();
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
  const { handle, rises, isGone } = makeSheet();
  handle.present();
  rises();
  expect([isGone(), isGone()]).toEqual([true, false]);
});
