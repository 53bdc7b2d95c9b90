import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import { Keyboard } from 'react-native';
import type { KBottomSheetHandle } from './KBottomSheetHandle';

/**
 * The handle of one sheet. The modal below loses calls that come at a bad moment: dismissed while closed, it never opens
 * again; dismissed before it began to rise, or opened while it leaves, it ignores that. So the handle keeps what was
 * asked for last, and sees to it when the modal reports `rises` and `isGone`.
 */
export function createSheetHandle() {
  const modalRef: { current: BottomSheetModal | null } = { current: null };
  let phase: 'closed' | 'asked' | 'shown' | 'leaving' = 'closed';
  let isWanted = false;
  let lastData: unknown;

  const present = (data?: unknown) => {
    handle.openedAt = Date.now();
    isWanted = true;
    lastData = data;
    if (phase === 'leaving') return;
    if (phase === 'closed') phase = 'asked';
    modalRef.current?.present(data as never);
  };

  const dismiss: KBottomSheetHandle['dismiss'] = (animation) => {
    isWanted = false;
    if (phase !== 'shown') return;
    phase = 'leaving';
    modalRef.current?.dismiss(animation);
  };

  const handle: KBottomSheetHandle = {
    openedAt: 0,
    present,
    dismiss,
    close: dismiss,
    snapToIndex: (index, animation) => {
      if (index === -1) Keyboard.dismiss();
      modalRef.current?.snapToIndex(index, animation);
    },
    snapToPosition: (position, animation) => modalRef.current?.snapToPosition(position, animation),
    expand: (animation) => modalRef.current?.expand(animation),
    collapse: (animation) => modalRef.current?.collapse(animation),
  };

  return {
    /** For the modal. */
    modalRef,
    handle,
    rises: () => {
      if (phase !== 'asked') return;
      phase = 'shown';
      if (!isWanted) dismiss();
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
