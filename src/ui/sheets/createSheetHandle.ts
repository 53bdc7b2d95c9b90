import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import type { ReactNode } from 'react';
import { Keyboard } from 'react-native';
import type { KBottomSheetHandle } from './KBottomSheetHandle';

/** Longer than any double tap. */
const LONGEST_RISE = 500;

type Sheet = ReturnType<typeof createSheetHandle>;
export type SheetMotion = Sheet['motion'];
export type HeldContent = Sheet['content'];

/**
 * The handle of one sheet. The modal below loses calls that come at a bad moment: dismissed while closed, it never opens
 * again; dismissed before its first move, or opened while it leaves, it ignores that; left by its screen before it began
 * to rise, it rises over the next one. So the handle keeps what was asked for last, and sees to it when the modal reports
 * `moves`, `arrives` and `isGone`.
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

  const watch = (tell: () => void) => {
    watchers.add(tell);
    return () => watchers.delete(tell);
  };

  const report = () => {
    // While it leaves, it stays as it was.
    if (motion !== 'leaving') shownContent = content;
    watchers.forEach((tell) => tell());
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
    moves: (index: number) => {
      if (index === -1) setMotion('leaving');
      // Caught on its way out.
      else if (motion === 'leaving') setMotion('standing');
      // A keyboard that rises along with it can hold up its arrival.
      else if (motion === 'rising') setTimeout(() => motion === 'rising' && setMotion('standing'), LONGEST_RISE);
      if (phase === 'asked') show();
    },
    arrives: () => {
      setMotion('standing');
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
    /** "leaving" by whatever closed it. */
    motion: { get: () => motion, watch },
    /** The modal would hand it on a moment late, and a field in it would get its old text back under the typing. */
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
