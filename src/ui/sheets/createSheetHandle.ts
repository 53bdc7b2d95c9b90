import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import { Keyboard } from 'react-native';
import type { KBottomSheetHandle } from './KBottomSheetHandle';

/**
 * The handle of one sheet. The modal below loses calls that come at a bad moment: dismissed while closed, it never opens
 * again; dismissed before its first move, or opened while it leaves, it ignores that; left by its screen before it began
 * to rise, it rises over the next one. So the handle keeps what was asked for last, and sees to it when the modal reports
 * `rises`, `arrives` and `isGone`.
 */
export function createSheetHandle() {
  let modal: BottomSheetModal | null = null;
  let phase: 'closed' | 'asked' | 'shown' | 'leaving' = 'closed';
  let isWanted = false;
  let lastData: unknown;

  const present = (data?: unknown) => {
    handle.openedAt = Date.now();
    isWanted = true;
    lastData = data;
    if (phase === 'leaving') return;
    if (phase === 'closed') phase = 'asked';
    modal?.present(data as never);
  };

  const dismiss: KBottomSheetHandle['dismiss'] = (animation) => {
    isWanted = false;
    if (phase !== 'shown') return;
    phase = 'leaving';
    modal?.dismiss(animation);
  };

  const show = () => {
    phase = 'shown';
    if (!isWanted) dismiss();
  };

  const handle: KBottomSheetHandle = {
    openedAt: 0,
    present,
    dismiss,
    close: dismiss,
    snapToIndex: (index, animation) => {
      if (index === -1) Keyboard.dismiss();
      modal?.snapToIndex(index, animation);
    },
    snapToPosition: (position, animation) => modal?.snapToPosition(position, animation),
    expand: (animation) => modal?.expand(animation),
    collapse: (animation) => modal?.collapse(animation),
  };

  return {
    /** Keeps the modal when its component ends: it may still be on the screen. */
    modalRef: {
      get current() {
        return modal;
      },
      set current(instance) {
        modal = instance ?? modal;
      },
    },
    handle,
    rises: () => {
      if (phase === 'asked') show();
    },
    arrives: () => {
      if (phase === 'leaving') show();
    },
    /** False when that was known already. */
    isGone: () => {
      if (phase === 'closed') return false;
      const comesBack = phase === 'leaving' && isWanted;
      phase = 'closed';
      if (comesBack) present(lastData);
      return true;
    },
  };
}
