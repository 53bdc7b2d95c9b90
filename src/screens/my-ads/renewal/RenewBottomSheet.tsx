/*
 * Keeps the sheet mounted and its content separate: callers go through `renewBottomSheetRef`,
 * whose `open` stores the arguments and then presents the sheet. Before the first opening there is
 * no content.
 */
import { useState } from 'react';
import { KBottomSheet } from '@/ui/sheets/KBottomSheet';
import type { KBottomSheetHandle } from '@/ui/sheets/KBottomSheetHandle';
import { type RenewArgs, renewBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { useSheetReference } from '@/ui/sheets/useSheetReference';
import { useFrameSize } from '@/ui/useFrameSize';
import { Renewal } from './Renewal';

/** Renews an active ad once, or regularly. */
export function RenewBottomSheet() {
  const { height } = useFrameSize();
  const [sheet, setSheet] = useState<KBottomSheetHandle | null>(null);
  const [opening, setOpening] = useState<{ id: number; args: RenewArgs }>();

  const open = (args: RenewArgs) => {
    // The id becomes the `key` of `Renewal`: openings 1 and 2 get separate state, even for the
    // same ad, so no earlier choice carries over.
    setOpening((last) => ({ id: (last?.id ?? 0) + 1, args }));
    sheet?.present();
  };

  useSheetReference(renewBottomSheetRef, sheet && { ...sheet, open });

  return (
    <KBottomSheet ref={setSheet} name="renewBottomSheet" maxDynamicContentSize={height - 80} keyboardBehavior="extend">
      {opening && <Renewal key={opening.id} {...opening.args} onClose={() => sheet?.dismiss()} />}
    </KBottomSheet>
  );
}
