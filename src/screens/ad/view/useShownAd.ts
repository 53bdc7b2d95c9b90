import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useLazyGetItemByIdQuery } from '@/api/endpoints/item';
import { useLazyGetEditedInfoQuery } from '@/api/endpoints/myItems';
import { AdStatus } from '@/common/enums';
import { logEvent } from '@/platform/analytics';
import type { RouteParams } from '@/routing/routeParams';
import { useAppDispatch } from '@/store/hooks';
import { addRecentAd } from '@/store/recentAdsSlice';
import { toCard } from '../cards/toCard';

/**
 * The full ad for the screen, reloaded each time people return to it: they may have started a conversation about it
 * meanwhile.
 */
export function useShownAd({ item, id, isPreviewMode, saveNoRecent }: RouteParams['ItemViewScreen']) {
  const requestedId = item?.id ?? id;
  // Ids come as numbers and as strings.
  const key = String(requestedId);
  const isGone = Number(item?.status) === AdStatus.Deleted;
  const isFocused = useIsFocused();
  const dispatch = useAppDispatch();
  const [askForAd, adReply] = useLazyGetItemByIdQuery();
  const [askForEdited, editedReply] = useLazyGetEditedInfoQuery();
  const [failedKey, setFailedKey] = useState<string>();
  const { currentData, originalArgs, isFetching } = isPreviewMode ? editedReply : adReply;

  const load = () =>
    (isPreviewMode ? askForEdited : askForAd)({ id: key }).then(({ data, isError }) => {
      const reply = isError ? undefined : data;
      // Not the query's own error: if a refresh in the background fails, the ad stays on the screen.
      setFailedKey(reply ? undefined : key);
      return reply;
    });

  const visit = useEffectEvent(async () => {
    if (requestedId === undefined) return;
    const ad = await load();
    logEvent('select_content', { id: requestedId, content_type: ad?.category_id || 0 });
    if (ad?.id && !saveNoRecent) dispatch(addRecentAd({ id: requestedId, item: toCard(ad) }));
  });

  useEffect(() => {
    if (isFocused && !isGone) visit();
  }, [item, key, isFocused, isGone]);

  return {
    ad: String(originalArgs?.id) === key ? currentData : undefined,
    isGone,
    hasFailed: failedKey === key && !isFetching,
    retry: load,
  };
}
