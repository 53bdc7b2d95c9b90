import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ItemAddInfo } from '@/api/endpoints/ItemAddInfo';
import type { Id } from '@/api/replies';
import { isOneself, type UserState } from './userSlice';

/** The draft on this phone. Those of earlier versions lack some members. */
export type ItemDraft = {
  /** The id of the form. */
  id?: number;
  formValues?: Record<string, unknown> | null;
  /** The server's definition of the form, as it was in use. */
  data?: ItemAddInfo | null;
  type?: Id;
  adType?: Id;
  adSubType?: Id;
  adPrice?: number;
  categoryId?: Id;
  purchaseMethod?: ItemAddInfo['purchaseMethod'];
  /** The language that `data` is in. */
  language?: UserState['language'];
  /** The id of the person who wrote it. */
  person?: Id;
  /** Drafts of earlier versions name the session instead of the person. */
  userToken?: string | null;
};

/** A copy that was sent to be posted. */
export type SentCopy = {
  /** The id of the form that it comes from. */
  formId: number;
  dp: string;
  /** The id of the replaced ad. */
  pp?: string;
  /** The copy's category. The replaced ad moves there once the copy is posted. */
  categoryId?: string;
};

type ItemState = {
  draftData: ItemDraft | null;
  /** Sent copies without an answer so far: each may have been posted all the same. */
  sentCopies: SentCopy[];
};

type SentAd = { formId?: number; dp?: string };

/** A draft that an earlier version of the app sent has another `formId` now, but the same `dp`. */
const isOf =
  ({ formId, dp }: SentAd) =>
  (copy: SentCopy) =>
    copy.formId === formId || copy.dp === dp;

export const findCopies = ({ sentCopies }: ItemState, ad: SentAd) => sentCopies.filter(isOf(ad));

/** The draft, if the signed-in person wrote it. */
export const getOwnDraft = ({ item: { draftData: draft }, user }: { item: ItemState; user: UserState }) =>
  draft && (isOneself(user, draft.person) || (!!user.userToken && draft.userToken === user.userToken))
    ? draft
    : undefined;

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
    /** The server has answered, or people have seen that the ad is posted. */
    copiesSettled: (state, { payload: ad }: PayloadAction<SentAd>) => {
      state.sentCopies = state.sentCopies.filter((copy) => !isOf(ad)(copy));
    },
  },
});

export const { setItemDraftData, copySent, copiesSettled } = itemSlice.actions;

export default itemSlice.reducer;
