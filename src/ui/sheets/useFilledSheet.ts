import { useState } from 'react';
import type { SheetHandle, SheetReference } from './sheetRefs';
import { useDelayedOpen } from './useDelayedOpen';
import { useSheetReference } from './useSheetReference';

type FilledSheetOptions<Args> = {
  /** For other state to reset at each opening. */
  onOpen?: (args: Args) => void;
  delay?: number;
};

/** A sheet whose content depends on `args`, those of the last `open`. Give `sheetRef` to the `KBottomSheet`. */
export function useFilledSheet<Args>(
  reference: SheetReference<SheetHandle<[args: Args]>>,
  { onOpen, delay }: FilledSheetOptions<Args> = {},
) {
  const { sheetRef, open, close } = useDelayedOpen(delay);
  const [args, setArgs] = useState<Args>();

  useSheetReference(reference, {
    open: (next) => {
      setArgs(next);
      onOpen?.(next);
      open();
    },
    close,
  });

  return { sheetRef, args, close };
}
