import { useEffect, useEffectEvent } from 'react';
import type { ItemViewData } from '@/api/endpoints/ItemViewData';
import { useLazyGetItemByIdQuery } from '@/api/endpoints/item';
import { useLazyGetItemInfoQuery } from '@/api/endpoints/myItems';
import { AdTypeEnum } from '@/common/enums';
import { logEvent } from '@/platform/analytics';
import type { OpenedOwnAd } from '../routes';

/** The full ad, loaded once; until then, what is known of it. */
export function useOwnAd(item: OpenedOwnAd | undefined, mode: AdTypeEnum) {
  const [askForActive, activeReply] = useLazyGetItemByIdQuery();
  const [askForOther, otherReply] = useLazyGetItemInfoQuery();
  const isActive = mode === AdTypeEnum.ACTIVE;
  const { currentData, isError, isFetching } = isActive ? activeReply : otherReply;

  const load = async () => {
    if (!item) return;
    const { id } = item;
    const { data, isError: hasFailed } = await (isActive ? askForActive : askForOther)({ id, mode });
    if (!hasFailed && !data?.message) logEvent('select_my_content', { id, mode });
  };
  const visit = useEffectEvent(load);
  useEffect(() => void visit(), []);

  const known: Partial<ItemViewData> = { title: item?.title, category: item?.category, price: item?.price };
  // While it reloads, the old message that the ad is gone doesn't count: the ad may be back.
  const reply = isFetching && currentData?.message ? undefined : currentData;
  return { data: reply ?? known, error: isError, isFetching, refetch: load };
}
