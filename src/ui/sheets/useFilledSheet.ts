import { useState } from 'react';
import type { SheetHandle, SheetReference } from './sheetRefs';
import { useDelayedOpen } from './useDelayedOpen';
import { useSheetReference } from './useSheetReference';

type FilledSheetOptions<Args> = {
  /** For other state to reset at each opening. */
  onOpen?: (args: Args) => void;
  delay?: number;
};

/** A sheet that `open` fills and then shows. Give `sheetRef` to the `KBottomSheet`; `args` are those of the last opening. */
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
