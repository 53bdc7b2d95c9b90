import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import type { ReactNode } from 'react';
import { Keyboard } from 'react-native';
import type { KBottomSheetHandle } from './KBottomSheetHandle';

/** In ms: after this a sheet counts as open even if `arrives` is late. Longer than any double tap. */
const LONGEST_RISE = 500;

type Sheet = ReturnType<typeof createSheetHandle>;
export type SheetMotion = Sheet['motion'];
export type HeldContent = Sheet['content'];

/**
 * The handle of one sheet. The package's modal gets some calls wrong: dismissed while closed, it never opens again;
 * dismissed before its first movement, or opened while it closes, it ignores the call; if its screen is left before it
 * rises, it opens over the next screen. So the handle remembers the last request, and carries it out when the modal
 * reports `moves`, `arrives` or `isGone`.
 */
export function createSheetHandle(onAsked?: () => void) {
  let modal: BottomSheetModal | null = null;
  let phase: 'closed' | 'asked' | 'shown' | 'leaving' = 'closed';
  let isWanted = false;
  let lastData: unknown;
  let motion: 'rising' | 'standing' | 'leaving' = 'rising';
  let content: ReactNode;
  let shownContent: ReactNode;
  const watchers = new Set<() => void>();

  const watch = (notify: () => void) => {
    watchers.add(notify);
    return () => watchers.delete(notify);
  };

  const report = () => {
    // While closing, its content stays the same.
    if (motion !== 'leaving') shownContent = content;
    watchers.forEach((notify) => notify());
  };

  const setMotion = (next: typeof motion) => {
    motion = next;
    report();
  };

  const present = (data?: unknown) => {
    handle.openedAt = performance.now();
    isWanted = true;
    lastData = data;
    if (phase === 'leaving') return;
    if (phase === 'closed') {
      phase = 'asked';
      setMotion('rising');
    }
    onAsked?.();
    modal?.present(data as never);
  };

  const dismiss: KBottomSheetHandle['dismiss'] = (animation) => {
    isWanted = false;
    if (phase !== 'shown') return;
    phase = 'leaving';
    setMotion('leaving');
    modal?.dismiss(animation);
  };

  const show = () => {
    phase = 'shown';
    if (!isWanted) dismiss();
  };

  const handle: KBottomSheetHandle = {
    openedAt: 0,
    isOpen: () => phase !== 'closed' && motion !== 'leaving',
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
    /** Keeps the modal after its component has unmounted: it may still be on the screen. */
    modalRef: {
      get current() {
        return modal;
      },
      set current(instance) {
        modal = instance ?? modal;
      },
    },
    handle,
    moves: (index: number) => {
      if (index === -1) setMotion('leaving');
      // It was closing, but people have dragged it back.
      else if (motion === 'leaving') setMotion('standing');
      // `arrives` may be late when the keyboard opens at the same time.
      else if (motion === 'rising') setTimeout(() => motion === 'rising' && setMotion('standing'), LONGEST_RISE);
      if (phase === 'asked') show();
    },
    arrives: () => {
      setMotion('standing');
      if (phase === 'leaving') show();
    },
    /** Call it when the modal has closed. Returns false if the sheet counted as closed already. */
    isGone: () => {
      if (phase === 'closed') return false;
      const comesBack = phase === 'leaving' && isWanted;
      phase = 'closed';
      if (comesBack) present(lastData);
      return true;
    },
    /** Becomes "leaving" whatever closes the sheet. */
    motion: { get: () => motion, watch },
    /** Bypasses the modal, which would update it late: a field would get its old text back while people type. */
    content: {
      get: () => shownContent,
      set: (next: ReactNode) => {
        content = next;
        report();
      },
      watch,
    },
  };
}
