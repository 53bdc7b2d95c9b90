import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ItemAddInfo } from '@/api/endpoints/ItemAddInfo';
import type { Id } from '@/api/replies';
import type { UserState } from './userSlice';

/** An ad that somebody hasn't sent yet; drafts of earlier versions lack some members. */
export type ItemDraft = {
  /** That of the form. */
  id?: number;
  formValues?: Record<string, unknown> | null;
  /** The server's description of the form, as it was in use. */
  data?: ItemAddInfo | null;
  type?: Id;
  adType?: Id;
  adSubType?: Id;
  adPrice?: number;
  categoryId?: Id;
  lastCategoryId?: Id;
  purchaseMethod?: ItemAddInfo['purchaseMethod'];
  /** That of the description. */
  language?: UserState['language'];
  /** The draft belongs to this sign-in alone. */
  userToken?: string | null;
};

/** A copy of an ad on the server, sent to be posted. */
export type SentCopy = {
  /** Of the form that it comes from. */
  formId: number;
  dp: string;
  /** The own ad that it replaces, and the category that this moves to. */
  pp?: string;
  categoryId?: string;
};

type ItemState = {
  draftData: ItemDraft | null;
  /** Those that nobody has answered yet, however long ago: any of them may be an ad by now. */
  sentCopies: SentCopy[];
};

type SentAd = { formId?: number; dp?: string };

/** A draft of the server's has another form each time it is opened, and always the same copy. */
const isOf =
  ({ formId, dp }: SentAd) =>
  (copy: SentCopy) =>
    copy.formId === formId || copy.dp === dp;

export const findCopies = ({ sentCopies }: ItemState, ad: SentAd) => sentCopies.filter(isOf(ad));

const initialState: ItemState = { draftData: null, sentCopies: [] };

const itemSlice = createSlice({
  name: 'item',
  initialState,
  reducers: {
    /** Null discards the draft. */
    setItemDraftData: (state, { payload }: PayloadAction<ItemDraft | null>) => {
      state.draftData = payload;
    },
    copySent: ({ sentCopies }, { payload }: PayloadAction<SentCopy>) => {
      sentCopies.push(payload);
    },
    /** The server has answered, or people have learnt that the ad is posted. */
    copiesSettled: (state, { payload: ad }: PayloadAction<SentAd>) => {
      state.sentCopies = state.sentCopies.filter((copy) => !isOf(ad)(copy));
    },
  },
});

export const { setItemDraftData, copySent, copiesSettled } = itemSlice.actions;

export default itemSlice.reducer;
