import { useNavigation } from '@react-navigation/native';
import { Keyboard } from 'react-native';
import { appApi } from '@/api/endpoints/app';
import type { ItemAddSubmitReply } from '@/api/endpoints/ItemAddInfo';
import { postingApi } from '@/api/endpoints/posting';
import type { Id } from '@/api/replies';
import { readErrors } from '@/api/readErrors';
import { refusalOf } from '@/api/refusalOf';
import { serverMessage } from '@/api/serverMessage';
import { AdTypeEnum, MyAdsTabsEnum } from '@/common/enums';
import { findFieldByName, validateMultivalueLimit } from '@/common/formDescription';
import i18n from '@/i18n/i18n';
import { navigationRef } from '@/routing/navigationRef';
import { openRoute } from '@/routing/openRoute';
import { whenInFront } from '@/routing/whenInFront';
import { useWhenFocused } from '@/routing/useWhenFocused';
import { getOwnAdCounts, setDraftItemsCount } from '@/store/myItemsListSlice';
import { openMessageOverlay } from '@/store/overlaySlice';
import { store } from '@/store/store';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { closeSteps } from '../closeSteps';
import {
  draftParts,
  type FilledForm,
  finalParts,
  previewParts,
  isUnposted,
  type SubmitPart,
  toFormData,
} from '../submitParts';
import { useAdForm } from './AdFormContext';
import { dropDraft, saveDraft } from './adDraft';
import type { AdForm } from './createAdForm';
import { dropChanges } from './draftChanges';
import { multiValueNamesOf } from './formLayout';
import { isAmongDrafts } from './isAmongDrafts';

/** The content of the form. If a field has too many choices, shows an error and returns undefined. */
function collect(form: AdForm): FilledForm | undefined {
  const state = form.get();
  const multiValueNames = multiValueNamesOf(state.info, state.step.type);
  const tooMany = validateMultivalueLimit(state.values, multiValueNames);
  if (!tooMany) return { ...state, multiValueNames };
  const title = findFieldByName(state.info, tooMany.key)?.label;
  store.dispatch(openMessageOverlay({ title, body: tooMany.errorMessage, type: 'error' }));
  return undefined;
}

type Sending = { edited?: { id: Id; mode: AdTypeEnum }; errorOf: (reply: ItemAddSubmitReply) => string | undefined };

/** Sends the form. Refused fields are marked, and the first error is shown. */
async function send(form: AdForm, parts: SubmitPart[], { edited, errorOf }: Sending) {
  const body = toFormData(parts);
  // If the answer gets lost, the server may have these values.
  form.change(({ values, serverValues }) => ({ serverValues: [...serverValues, values] }));
  const { itemAddSubmit, itemEditSubmit } = postingApi.endpoints;
  const reply = await withLoadingVeil<ItemAddSubmitReply>(
    () =>
      edited
        ? store.dispatch(itemEditSubmit.initiate({ params: edited, body }))
        : store.dispatch(itemAddSubmit.initiate({ body })),
    { errorOf: (answer) => (readErrors(answer.errors).length ? undefined : errorOf(answer)) },
  );
  const [refusal] = readErrors(reply?.errors);
  if (!refusal) return reply;
  form.change({ refused: Object.keys(Object(reply?.errors)) });
  const title = refusal.title || i18n.t('something_went_wrong');
  store.dispatch(openMessageOverlay({ ...refusal, title, type: 'error' }));
  return undefined;
}

/** The error of a reply that contains no ad. For an ad that can't be shown, the preview shows the error. */
function missingAd({ success, ...ad }: ItemAddSubmitReply) {
  const isMissing = success === undefined && ad.id === undefined && !ad.title;
  return refusalOf(ad) ?? (isMissing ? serverMessage(ad.errorMessage) || i18n.t('something_went_wrong') : undefined);
}

/**
 * How many drafts the server had before "Save as Draft" was first pressed for a new ad, by the form's id, until a press
 * succeeds. People may leave the form and come back.
 */
const draftsBefore = new Map<number, number>();

/** Infinity until the number is known, so that no draft counts as saved: a draft too many harms nobody. */
function countDrafts() {
  const state = store.getState();
  const { data: appInit } = appApi.endpoints.getAppInit.select({})(state);
  return appInit?.adCounts ? getOwnAdCounts(state).draftCount : Infinity;
}

/** Counts a new draft at once: people may save the next one before My Ads has loaded. */
function countNewDraft() {
  store.dispatch(setDraftItemsCount(getOwnAdCounts(store.getState()).draftCount + 1));
  for (const [id, count] of draftsBefore) draftsBefore.set(id, count + 1);
}

/** What the two buttons of the form do. */
export function useSendAd() {
  const form = useAdForm();
  const navigation = useNavigation();

  // Once people have left the form, it doesn't wait for photos: the loading veil would cover the next page.
  useWhenFocused(() => form.photoTasks.stop);

  const begin = async () => {
    Keyboard.dismiss();
    form.dropAll();
    const { readingContacts } = form.get();
    // Waits for the contacts: the ad must not show a number that was deleted.
    if (readingContacts) await withLoadingVeil(() => readingContacts.then(() => ({})));
    // Nothing is sent if the person has gone back meanwhile.
    return (await form.photoTasks.finish()) && navigation.isFocused() ? collect(form) : undefined;
  };

  /** Sends the ad for a preview; nothing is posted yet. */
  const showPreview = async () => {
    const filled = await begin();
    if (!filled) return;
    const { step } = filled;
    const isNew = isUnposted(step);
    saveDraft(form);
    const edited = isNew ? undefined : { id: step.editId ?? '', mode: step.mode ?? AdTypeEnum.ACTIVE };
    const item = await send(form, previewParts(filled), { edited, errorOf: missingAd });
    if (!item) return;

    const dp = isNew ? (step.editId ?? item.id) : item.id;
    // An ad that the server can't show counts as not sent.
    const isStored = item.success === undefined || Number(item.success) !== 0;
    if (isStored) dropChanges(form);
    whenInFront(navigation, () => {
      if (isStored) form.change({ dp, hasEntries: false, ...(isNew && { copied: filled }) });
      openRoute(navigation, 'ItemAddPreviewScreen', {
        ...step,
        formId: form.get().id,
        item,
        dp,
        parts: finalParts({ ...filled, dp }),
      });
    });
  };

  const saveAsDraft = async () => {
    const filled = await begin();
    if (!filled) return;
    const { id } = form.get();
    const before = draftsBefore.get(id);
    // Each form whose press got no answer may have made a draft, too. One from My Ads is just overwritten.
    if (before === undefined && !filled.step.editId) draftsBefore.set(id, countDrafts() + draftsBefore.size);
    // An earlier try may be saved although its reply got lost. A copy is just overwritten.
    const mayBeSaved = before !== undefined && !filled.dp;
    const isSaved = mayBeSaved && (await withLoadingVeil(() => isAmongDrafts(filled, before)));
    if (isSaved === undefined) return;
    if (!isSaved && !(await send(form, draftParts(filled), { errorOf: refusalOf }))) return;
    // The second of two presses at the same moment makes no other draft.
    if (draftsBefore.delete(id)) countNewDraft();
    // If the form stays open, it is filled from the server's draft.
    form.change({ dp: undefined, copied: filled });
    dropDraft(form);
    whenInFront(navigation, () => {
      closeSteps(navigation);
      openRoute(navigationRef, 'MyItemsTabScreen', {
        screen: MyAdsTabsEnum.DraftTab,
        ...getOwnAdCounts(store.getState()),
        fromAdFlow: true,
      });
    });
  };

  return { showPreview, saveAsDraft };
}
