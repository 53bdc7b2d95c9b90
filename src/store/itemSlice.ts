import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ItemAddInfo } from '@/api/endpoints/ItemAddInfo';
import type { Id } from '@/api/replies';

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
  /** The draft belongs to this sign-in alone. */
  userToken?: string | null;
};

type ItemState = { draftData: ItemDraft | null };

const initialState: ItemState = { draftData: null };

const itemSlice = createSlice({
  name: 'item',
  initialState,
  reducers: {
    /** Null discards the draft. */
    setItemDraftData: (state, { payload }: PayloadAction<ItemDraft | null>) => {
      state.draftData = payload;
    },
  },
});

export const { setItemDraftData } = itemSlice.actions;

export default itemSlice.reducer;
