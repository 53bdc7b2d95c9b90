import { StackActions, useNavigation } from '@react-navigation/native';
import { Keyboard } from 'react-native';
import type { ItemAddSubmitReply } from '@/api/endpoints/ItemAddInfo';
import { postingApi } from '@/api/endpoints/posting';
import type { Id } from '@/api/replies';
import { readErrors } from '@/api/readErrors';
import { AdTypeEnum, MyAdsTabsEnum } from '@/common/enums';
import { findFieldByName, validateMultivalueLimit } from '@/common/formDescription';
import { navigationRef } from '@/routing/navigationRef';
import { type Navigation, openRoute } from '@/routing/openRoute';
import { setItemDraftData } from '@/store/itemSlice';
import { getOwnAdCounts } from '@/store/myItemsListSlice';
import { openMessageOverlay } from '@/store/overlaySlice';
import { store } from '@/store/store';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import {
  draftParts,
  type FilledForm,
  finalParts,
  firstStageParts,
  isUnposted,
  type SubmitPart,
  toFormData,
} from '../submitParts';
import { useAdForm } from './AdFormContext';
import { saveDraft } from './adDraft';
import type { AdForm } from './createAdForm';
import { laidOutAttributes } from './formLayout';

/** All that is sent of a form; nothing, with a message, if a field holds too much. */
function collect(form: AdForm): FilledForm | undefined {
  const state = form.get();
  const multiValueNames = laidOutAttributes(state.info, state.step.type)
    .filter(({ multivalue }) => Number(multivalue) === 1)
    .map(({ name }) => name);
  const tooMany = validateMultivalueLimit(state.values, multiValueNames);
  if (!tooMany) return { ...state, multiValueNames };
  const title = findFieldByName(state.info, tooMany.key)?.label;
  store.dispatch(openMessageOverlay({ title, body: tooMany.errorMessage, type: 'error' }));
  return undefined;
}

/** Sends a form under the veil. What the server refuses is marked, and the first of it told. */
async function send(form: AdForm, parts: SubmitPart[], edited?: { id: Id; mode: AdTypeEnum }) {
  const body = toFormData(parts);
  const { itemAddSubmit, itemEditSubmit } = postingApi.endpoints;
  const reply = await withLoadingVeil<ItemAddSubmitReply>(() =>
    edited
      ? store.dispatch(itemEditSubmit.initiate({ params: edited, body }))
      : store.dispatch(itemAddSubmit.initiate({ body })),
  );
  const [refusal] = readErrors(reply?.errors);
  if (!refusal) return reply;
  form.change({ refused: Object.keys(Object(reply?.errors)) });
  store.dispatch(openMessageOverlay({ ...refusal, type: 'error' }));
  return undefined;
}

/** What the two buttons of the form do. */
export function useSendAd() {
  const form = useAdForm();
  const navigation = useNavigation<Navigation>();

  const begin = () => {
    Keyboard.dismiss();
    form.dropAll();
    return collect(form);
  };

  /** The first stage, which leads to the preview. */
  const showPreview = async () => {
    const filled = begin();
    if (!filled) return;
    const { step } = filled;
    const isNew = isUnposted(step);
    saveDraft(form);
    const item = await send(
      form,
      firstStageParts(filled),
      isNew ? undefined : { id: step.editId ?? '', mode: step.mode ?? AdTypeEnum.ACTIVE },
    );
    if (!item || !navigation.isFocused()) return;

    const dp = isNew ? (step.editId ?? item.id) : item.id;
    // An ad that the server couldn't show is as good as not sent.
    const isStored = item.success === undefined || Number(item.success) !== 0;
    if (isStored) form.change({ dp, writesDraft: false, ...(isNew && { copiedPhotos: filled.photos }) });
    openRoute(navigation, 'ItemAddPreviewScreen', { ...step, item, dp, parts: finalParts({ ...filled, dp }) });
  };

  const saveAsDraft = async () => {
    const filled = begin();
    const reply = filled && (await send(form, draftParts(filled)));
    if (!reply) return;
    form.change({ writesDraft: false });
    store.dispatch(setItemDraftData(null));
    if (Number(filled.step.mode) !== AdTypeEnum.DRAFT) navigation.dispatch(StackActions.popToTop());
    openRoute(navigationRef, 'MyItemsTabScreen', {
      screen: MyAdsTabsEnum.DraftTab,
      ...getOwnAdCounts(store.getState()),
      fromAdFlow: true,
    });
  };

  return { showPreview, saveAsDraft };
}
