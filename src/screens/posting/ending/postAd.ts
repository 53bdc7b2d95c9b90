import type { ItemAddSubmitReply } from '@/api/endpoints/ItemAddInfo';
import { myItemsApi } from '@/api/endpoints/myItems';
import { postingApi } from '@/api/endpoints/posting';
import { reloadQuery } from '@/api/reloadQuery';
import { readErrors } from '@/api/readErrors';
import { errorMessageOf, refusalOf } from '@/api/refusalOf';
import { endsSession } from '@/api/request';
import i18n from '@/i18n/i18n';
import type { Navigation } from '@/routing/openRoute';
import { sendPurchase } from '@/screens/wallet/paying/sendPurchase';
import { copiesSettled, copySent, findCopies, setItemDraftData } from '@/store/itemSlice';
import { invalidateHomepage } from '@/store/invalidate';
import { fromCopy, isMade, purchaseEnded } from '@/store/purchasesSlice';
import { store } from '@/store/store';
import { postedForms } from '../form/useKeepDraft';
import type { ItemAddPreviewParams } from '../ItemAddRouteParams';
import { type SubmitPart, toFormData } from '../submitParts';
import { findPosted } from './findPosted';
import { openConfirmation } from './openConfirmation';

type Reply = Partial<ItemAddSubmitReply>;

/** Stands in for the lost reply about an ad that turned out to be posted. */
const posted = (): Reply => ({ message: i18n.t('ad_was_successfully_activated') });

const isAnswer = (reply: unknown) => Object.keys(Object(reply)).length > 0 && !endsSession(reply);

/**
 * Posts an ad, but never twice if a reply got lost. The server refuses to post the same copy again, which counts as
 * success. Before another copy is posted, the user's ads are searched for the first one.
 *
 * What happens if something comes between "Post" and the confirmation:
 *
 * |               | The ad is posted                                    | It isn't                                 |
 * | ------------- | --------------------------------------------------- | ---------------------------------------- |
 * | Answer lost   | The confirmation shows, or the next press shows it. | An error shows. The next press posts it. |
 * | Page closed   | The confirmation shows, even in another tab.        | People are told. The draft stays.        |
 * | App ended     | A draft on the phone leads to the confirmation.     | The draft stays.                         |
 * | Session ended | It is in My Ads. A draft on the phone may stay.     | The draft stays.                         |
 */
export async function postAd(formId: number, parts: readonly SubmitPart[]): Promise<{ data?: Reply; error?: unknown }> {
  const { dp, pp, category_id: categoryId } = Object.fromEntries(parts) as Record<string, string | undefined>;
  const ad = { formId, dp };
  const earlier = findCopies(store.getState().item, ad);
  const isSentAgain = earlier.some((copy) => copy.dp === dp);
  if (!isSentAgain) {
    const { data: isPosted, error } = await findPosted(earlier);
    if (error) return { error };
    if (isPosted) return { data: posted() };
    if (dp) store.dispatch(copySent({ formId, dp, pp, categoryId }));
  }
  const answer = await store.dispatch(postingApi.endpoints.itemAddSubmit.initiate({ body: toFormData(parts) }));
  if (isAnswer(answer.data)) store.dispatch(copiesSettled(ad));
  return 'dp' in Object(answer.data?.errors) && isSentAgain ? { data: posted() } : answer;
}

/** The errors that are shown in an error box; all other answers get a page of their own. */
export const failureOf = (reply: Reply) =>
  errorMessageOf(reply) ?? (Object.keys(reply).length ? undefined : i18n.t('something_went_wrong'));

/** The texts for the confirmation screen, and whether the ad was refused. */
export function readOutcome(reply: Reply) {
  const { title, info, message, errorMessage } = reply;
  const [error] = readErrors(reply.errors);
  if (error) return { message: `${error.title} ${error.body}`.trim(), errorMessage, isRefused: true };
  const refusal = refusalOf(reply);
  return { title, info, message: message || refusal, errorMessage, isRefused: !!errorMessage || !!refusal };
}

/** Shows the result of posting a new ad, and deletes its draft on this phone unless the server has refused it. */
export function showOutcome(navigation: Navigation, formId: number, reply: Reply) {
  const outcome = readOutcome(Object.keys(reply).length ? reply : posted());
  store.dispatch(copiesSettled({ formId }));
  if (!outcome.isRefused) {
    postedForms.add(formId);
    if (store.getState().item.draftData?.id === formId) store.dispatch(setItemDraftData(null));
    invalidateHomepage();
  }
  openConfirmation(navigation, formId, outcome);
}

/** Names the posting of an ad for `sendPurchase`. A second try from the same form has the same name. */
export const adPurchase = (formId: number) => `ad ${formId}`;

/** Names a top-up of the wallet to pay for the ad whose draft is on this phone. */
export const DRAFT_PLACEMENT = 'placement of the draft';

/**
 * Reloads the user's ads, to find out whether an ad was posted although the reply got lost. The wallet's balance can't
 * show that for an ad that is free or paid by a bundle.
 */
export async function readOwnAds() {
  const { getActiveItems, getPendingItems } = myItemsApi.endpoints;
  const lists = [getActiveItems, getPendingItems].map((list) => store.dispatch(reloadQuery(list, { pg: 1 })));
  const [active, pending] = await Promise.all(lists);
  return { error: active.error ?? pending.error };
}

type NewAd = Pick<ItemAddPreviewParams, 'formId' | 'dp' | 'parts' | 'adPrice'>;

/** Posts a new ad without promotion. */
export async function postAlone(navigation: Navigation, { formId, dp, parts, adPrice }: NewAd) {
  const what = adPurchase(formId);
  const reply = await sendPurchase(
    { buy: () => postAd(formId, parts), errorOf: failureOf, reloadOffer: readOwnAds },
    { what, price: adPrice, payment: dp === undefined ? undefined : fromCopy(dp) },
  );
  if (reply) return showOutcome(navigation, formId, reply);
  // The reply got lost, but the ad is posted. If people have closed its preview, `useMadeAd` can't tell them.
  if (!isMade(store.getState().purchases, what)) return;
  store.dispatch(purchaseEnded(what));
  showOutcome(navigation, formId, {});
}
