/*
 * Loads the republishing price for an ad, then presents the sheet with it. Other screens reach
 * `open` through the shared sheet reference. Each opening gets its own id, which serves as the
 * `key` of the content, so that even the same ad starts again with fresh state.
 */
import { useRef, useState } from 'react';
import { type RepublishPriceData, useLazyGetItemRepublishPriceQuery } from '@/api/endpoints/myItems';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { KBottomSheet } from '@/ui/sheets/KBottomSheet';
import { type RepublishArgs, republishBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { useDelayedOpen } from '@/ui/sheets/useDelayedOpen';
import { useSheetReference } from '@/ui/sheets/useSheetReference';
import { useFrameSize } from '@/ui/useFrameSize';
import { Republishing } from './Republishing';

type Opening = Required<RepublishArgs> & { id: number; offer: RepublishPriceData };

/** Publishes an ad for another term, also after it has ended. The sheet opens once the price is loaded. */
export function RepublishBottomSheet() {
  const { height } = useFrameSize();
  const { sheetRef, open: present, close } = useDelayedOpen();
  const [getPrice] = useLazyGetItemRepublishPriceQuery();
  const [opening, setOpening] = useState<Opening>();
  const lastId = useRef(0);

  const open = async ({ item, ...args }: RepublishArgs) => {
    // Without the flag, the previous opening's value is used, or false at the first.
    const isActive = args.isActive ?? !!opening?.isActive;
    const id = (lastId.current += 1);
    const offer = await withLoadingVeil(() => getPrice({ id: item.id, isActive }));
    // If ad A is opened as 1 and B as 2 before A's price arrives, A finds 2 here and stops.
    if (!offer || id !== lastId.current) return;
    setOpening({ id, item, isActive, offer });
    present();
  };

  const reloadOffer = async ({ id, item, isActive }: Opening) => {
    const { data: offer, error } = await getPrice({ id: item.id, isActive });
    // A failed reload keeps the old price, and a late one can't alter a newer opening. The id
    // stays, so the content isn't remounted.
    setOpening((shown) => (offer && shown?.id === id ? { ...shown, offer } : shown));
    return { error };
  };

  useSheetReference(republishBottomSheetRef, { open, close, dismiss: close });

  return (
    <KBottomSheet
      ref={sheetRef}
      name="republishBottomSheet"
      maxDynamicContentSize={height - 100}
      keyboardBehavior="extend"
    >
      {opening && (
        <Republishing key={opening.id} {...opening} reloadOffer={() => reloadOffer(opening)} onClose={close} />
      )}
    </KBottomSheet>
  );
}
