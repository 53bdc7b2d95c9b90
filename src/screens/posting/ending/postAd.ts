import type { ItemAddSubmitReply } from '@/api/endpoints/ItemAddInfo';
import { myItemsApi } from '@/api/endpoints/myItems';
import { postingApi } from '@/api/endpoints/posting';
import { readAfresh } from '@/api/readAfresh';
import { readErrors } from '@/api/readErrors';
import { errorMessageOf, refusalOf } from '@/api/refusalOf';
import i18n from '@/i18n/i18n';
import { type Navigation, openRoute } from '@/routing/openRoute';
import { sendPurchase } from '@/screens/wallet/paying/sendPurchase';
import { setItemDraftData } from '@/store/itemSlice';
import { fromCopy } from '@/store/purchasesSlice';
import { store } from '@/store/store';
import type { ItemAddPreviewParams } from '../ItemAddRouteParams';
import type { PostingStep } from '../PostingStep';
import { type SubmitPart, toFormData } from '../submitParts';

type Reply = Partial<ItemAddSubmitReply>;

/** For an ad that is known to be posted, though nobody said so. */
const posted = (): Reply => ({ message: i18n.t('ad_was_successfully_activated') });

/** The server's copies of ads that were sent without an answer. */
const unanswered = new Set<string | undefined>();

/**
 * Each send has a body of its own, so that a second one repeats nothing of the first. The server refuses a copy that is
 * posted already: after a try that nobody answered, that one was it.
 */
export async function postAd(parts: readonly SubmitPart[]): Promise<{ data?: Reply; error?: unknown }> {
  const copy = new Map(parts).get('dp');
  const answer = await store.dispatch(postingApi.endpoints.itemAddSubmit.initiate({ body: toFormData(parts) }));
  if (copy && !Object.keys(Object(answer.data)).length) unanswered.add(copy);
  return 'dp' in Object(answer.data?.errors) && unanswered.has(copy) ? { data: posted() } : answer;
}

/** What is told on the spot. All else that the server answers to a new ad has a page of its own. */
export const failureOf = (reply: Reply) =>
  errorMessageOf(reply) ?? (Object.keys(reply).length ? undefined : i18n.t('something_went_wrong'));

/** The words for the confirmation, and whether they are a refusal. */
export function readOutcome(reply: Reply) {
  const { title, info, message, errorMessage } = reply;
  const [error] = readErrors(reply.errors);
  if (error) return { message: `${error.title} ${error.body}`.trim(), errorMessage, isRefused: true };
  const refusal = refusalOf(reply);
  return { title, info, message: message || refusal, errorMessage, isRefused: !!errorMessage || !!refusal };
}

/** Ads of the drafts in My ads have nothing to do with the draft on this phone. */
const isFromMyAds = (navigation: Navigation) =>
  navigation.getState()?.routes.some(({ params }) => !!(params as Partial<PostingStep> | undefined)?.editId);

/** Shows what became of a new ad. Only one that the server has needs its draft no more. */
export function showOutcome(navigation: Navigation, reply: Reply) {
  const outcome = readOutcome(Object.keys(reply).length ? reply : posted());
  if (!outcome.isRefused && !isFromMyAds(navigation)) store.dispatch(setItemDraftData(null));
  openRoute(navigation, 'ItemAddConfirmationScreen', outcome);
}

export const adPurchase = (formId: number) => `ad ${formId}`;

/** They tell whether an ad was posted that cost nothing, or came out of a bundle. */
export async function readOwnAds() {
  const { getActiveItems, getPendingItems } = myItemsApi.endpoints;
  const lists = [getActiveItems, getPendingItems].map((list) => store.dispatch(readAfresh(list, { pg: 1 })));
  const [active, pending] = await Promise.all(lists);
  return { error: active.error ?? pending.error };
}

type NewAd = Pick<ItemAddPreviewParams, 'formId' | 'dp' | 'parts' | 'adPrice'>;

/** Posts a new ad without anything beside it. */
export async function postAlone(navigation: Navigation, { formId, dp, parts, adPrice }: NewAd) {
  const reply = await sendPurchase(
    { buy: () => postAd(parts), errorOf: failureOf, readOffer: readOwnAds },
    { what: adPurchase(formId), price: adPrice, payment: dp === undefined ? undefined : fromCopy(dp) },
  );
  if (reply) showOutcome(navigation, reply);
}
