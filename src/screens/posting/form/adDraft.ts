import { type ItemDraft, setItemDraftData } from '@/store/itemSlice';
import { store } from '@/store/store';
import type { AdForm } from './createAdForm';

/** Keeps a new ad on this phone, until the server has it. */
export function saveDraft(form: AdForm) {
  const { info, values, step, purchaseMethod, writesDraft } = form.get();
  const { userToken } = store.getState().user;
  if (!writesDraft || !info || !userToken) return;
  const { type, adType, adSubType, adPrice, categoryId } = step;
  store.dispatch(
    setItemDraftData({
      formValues: values,
      data: info,
      type,
      adType,
      adSubType,
      adPrice,
      categoryId,
      purchaseMethod,
      userToken,
    }),
  );
}

/** The draft on this phone; that of another session is deleted unseen. */
export function readDraft(): ItemDraft | undefined {
  const { item, user } = store.getState();
  const draft = item.draftData;
  if (!draft) return undefined;
  if (user.userToken && draft.userToken === user.userToken) return draft;
  store.dispatch(setItemDraftData(null));
  return undefined;
}
