/*
 * Turns the parameters of the My ads route into one action on one ad. It closes what is open,
 * reloads the ad and then tests the flags in a fixed order, so the first match decides and renewal
 * is what remains. Depending on the flag, control passes to the ad's page, the posting form, a
 * bottom sheet or the promotion screen.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useTranslation } from 'react-i18next';
import { reloadQuery } from '@/api/reloadQuery';
import { itemApi } from '@/api/endpoints/item';
import { AdTypeEnum, MyAdsTabsEnum } from '@/common/enums';
import { type Navigation, openRoute } from '@/routing/openRoute';
import type { RouteParams } from '@/routing/routeParams';
import { showMyPost } from '@/routing/showPost';
import { useRouteParams } from '@/routing/useRouteParams';
import { useAppDispatch } from '@/store/hooks';
import { closeOverlay, openMessageOverlay } from '@/store/overlaySlice';
import { closeAllOpenBottomSheets } from '@/ui/sheets/closeAllOpenBottomSheets';
import { renewBottomSheetRef, republishBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { useEditAd } from './useEditAd';

type Params = NonNullable<RouteParams['MyItemsTabScreen']>;

/** Does what the route's parameters ask for, such as renewing the ad of a notification. Once for each opening. */
export function useRedirect() {
  const params = useRouteParams<'MyItemsTabScreen'>();
  const { t } = useTranslation();
  const navigation = useNavigation<Navigation>();
  const dispatch = useAppDispatch();
  const editAd = useEditAd();

  const redirect = useEffectEvent(async (asked: Params, isCurrent: () => boolean) => {
    const { redirectTo, itemId, promotionType } = asked;
    // Both are required; without them, open sheets and overlays are left alone.
    if (!redirectTo || !itemId) return;
    dispatch(closeOverlay());
    closeAllOpenBottomSheets();
    const { data, isError } = await dispatch(
      reloadQuery(itemApi.endpoints.getItemById, { id: itemId, includeAllPosts: true }),
    );
    // After a failure, `data` is an older reply.
    const ad = isError ? undefined : data;
    // The person may have gone on to something else meanwhile.
    if (!isCurrent() || !navigation.isFocused()) return;

    const showMessage = (title: string, type?: string) => dispatch(openMessageOverlay({ title: t(title), type }));
    if (!ad) {
      showMessage('server_error', 'error');
    } else if (ad.message) {
      // A message in the reply stands for an ad that can't be shown, so it is tested before the
      // flags. For the drafts tab nothing is shown.
      if (redirectTo !== MyAdsTabsEnum.DraftTab) showMessage('empty_ad_description');
    } else if (asked.showEditedRejectedItem) {
      showMyPost(navigation, ad, { mode: AdTypeEnum.ACTIVE });
    } else if (asked.shouldEditItem) {
      editAd(ad, AdTypeEnum.DRAFT);
    } else if (asked.shouldShowRepublishBottomSheet) {
      // The sheet is always told that the ad is active. If republishing isn't possible, the ad's
      // mode decides between the two messages.
      if (ad.can_republish) republishBottomSheetRef.current?.open({ item: ad, isActive: true });
      else showMessage(ad.mode === AdTypeEnum.ACTIVE ? 'ad_already_republished' : 'empty_ad_description');
    } else if (asked.shouldPromote) {
      openRoute(navigation, 'PromotionScreen', { item: ad, defaultScreen: promotionType });
    } else {
      renewBottomSheetRef.current?.open({ item: ad });
    }
  });

  useEffect(() => {
    // Set to false when the parameters change or the screen unmounts. The redirect gets a function
    // instead of the value, because it has to read the flag after its await. The effect depends on
    // the identity of `params`, so an ordinary rerender doesn't repeat the action.
    let isCurrent = true;
    if (params) redirect(params, () => isCurrent);
    return () => {
      isCurrent = false;
    };
  }, [params]);
}
