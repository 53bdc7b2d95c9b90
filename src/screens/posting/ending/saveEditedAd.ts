/*
 * Sends the changes to an ad that was posted before and decides what people see next. Field errors
 * open an overlay over the preview. A rejected ad is updated in the stored lists and leads to the
 * confirmation, while other ads just close the posting steps.
 */
import type { ItemAddSubmitReply } from '@/api/endpoints/ItemAddInfo';
import type { MyItemCardData } from '@/api/endpoints/MyItemCardData';
import { postingApi } from '@/api/endpoints/posting';
import { readErrors } from '@/api/readErrors';
import { refusalOf } from '@/api/refusalOf';
import type { Id } from '@/api/replies';
import { serverMessage } from '@/api/serverMessage';
import { AdTypeEnum, MyAdsTabsEnum } from '@/common/enums';
import i18n from '@/i18n/i18n';
import type { Navigation } from '@/routing/openRoute';
import { type ScreenNavigation, whenInFront } from '@/routing/whenInFront';
import { invalidateHomepage } from '@/store/invalidate';
import { updatePendingItemsData, updateRejectedItemsData } from '@/store/myItemsListSlice';
import { openMessageOverlay } from '@/store/overlaySlice';
import { store } from '@/store/store';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { closeSteps } from '../closeSteps';
import type { ItemAddPreviewParams } from '../ItemAddRouteParams';
import { toFormData } from '../submitParts';
import { openConfirmation } from './openConfirmation';
import { failureOf } from './postAd';

/** Updates the ad in its list. A reply with only a message contains no ad. */
function showInLists(id: Id, reply: ItemAddSubmitReply) {
  if (reply.thumb === undefined && !reply.photos) return;
  // Both lists are read before the first update, so each update starts from the lists as they were
  // when the reply came.
  const { rejectedData, pendingData } = store.getState().myItemsList;
  const replacement = { id, data: reply as MyItemCardData };
  store.dispatch(updateRejectedItemsData({ ...replacement, rejectedData }));
  store.dispatch(updatePendingItemsData({ ...replacement, pendingData }));
}

/** Saves the changes to an ad that was posted before, after their preview. */
export async function saveEditedAd(
  navigation: Navigation & ScreenNavigation,
  { formId, editId = '', mode, parts }: ItemAddPreviewParams,
) {
  const { itemEditSubmit } = postingApi.endpoints;
  // Without a mode, the ad is sent as an active one. Below, `Number(undefined)` is NaN and so
  // takes the last branch, like an active ad.
  const params = { id: editId, mode: mode ?? AdTypeEnum.ACTIVE };
  const errorOf = (reply: ItemAddSubmitReply) => {
    // Field errors are not reported as a failure here, so that the reply gets through to the
    // overlay below, which shows the first of them.
    if (readErrors(reply.errors).length) return undefined;
    return failureOf(reply) ?? refusalOf(reply) ?? (serverMessage(reply.errorMessage) || undefined);
  };
  const reply = await withLoadingVeil<ItemAddSubmitReply>(
    () => store.dispatch(itemEditSubmit.initiate({ params, body: toFormData(parts) })),
    { errorOf },
  );
  // Nothing is changed without a reply. The preview stays open and the button can be pressed
  // again.
  if (!reply) return;

  const [error] = readErrors(reply.errors);
  if (error) {
    const title = error.title || i18n.t('something_went_wrong');
    store.dispatch(openMessageOverlay({ ...error, title, type: 'error' }));
  } else if (Number(mode) === AdTypeEnum.REJECTED) {
    const { title, info } = reply;
    // `editId` is the id of the ad in the lists, whatever id the reply has.
    showInLists(editId, reply);
    const message = reply.message || info || i18n.t('something_went_wrong');
    openConfirmation(navigation, formId, { title, info, message, list: MyAdsTabsEnum.PendingTab });
  } else {
    invalidateHomepage();
    // The steps are closed through `whenInFront`, so that a page lying over the preview isn't
    // disturbed.
    whenInFront(navigation, () => closeSteps(navigation));
  }
}
