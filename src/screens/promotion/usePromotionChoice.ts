/*
 * Keeps the chosen service, label and duration for an ad, and works out the offer and prices from
 * them on each render. Only the choices are state, so prices follow at once when a choice or the
 * loaded data changes.
 */
import { useState } from 'react';
import type { PostLabelData } from '@/api/endpoints/PostLabelData';
import { useGetFullPaymentInfoQuery } from '@/api/endpoints/wallet';
import type { PromotionType } from '@/common/enums';
import { canAdd, findService, getPrices, type PromotedAd } from './promotionRules';

/** The services offered for an ad, and the current choice. */
export function usePromotionChoice(ad: PromotedAd, defaultService?: PromotionType) {
  const { currentData, isFetching, refetch } = useGetFullPaymentInfoQuery({ id: ad.id });
  const [service, setService] = useState(() => findService(defaultService));
  const [labelId, setLabelId] = useState<string>();
  const [label, setLabel] = useState<PostLabelData>();
  const [durationIndex, setDurationIndex] = useState(0);

  // `currentData` is empty while another ad's data loads, so no offer of the previous ad shows.
  const offer = currentData?.[service];
  const prices = getPrices(offer, labelId, durationIndex);
  const lastIndex = prices.durations.length - 1;
  // Setting state while rendering makes React render again before it draws the children. If index
  // 3 is left from four durations and the new offer has two, `lastIndex` is 1 and so becomes the
  // index. Without durations it is -1, and the index is kept while data loads.
  if (lastIndex >= 0 && durationIndex > lastIndex) setDurationIndex(lastIndex);

  return {
    ad,
    service,
    canBuy: canAdd(ad, service),
    offer,
    request: { data: offer, isFetching, refetch },
    labelId,
    label,
    durationIndex,
    ...prices,

    // A leftover label id would make `getPrices` look for the next service's prices under
    // `labels`.
    chooseService: (next: PromotionType) => {
      if (next === service) return;
      setService(next);
      setLabelId(undefined);
    },
    // Another label has its own durations, so the choice restarts at the first; deselecting keeps
    // the index.
    chooseLabel: (id?: string) => {
      setLabelId(id);
      if (id) setDurationIndex(0);
    },
    setLabel,
    setDurationIndex,
  };
}

export type PromotionChoice = ReturnType<typeof usePromotionChoice>;
