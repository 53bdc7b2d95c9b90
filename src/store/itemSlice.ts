import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** An ad that was being written when the app left the foreground. */
export type ItemDraft = {
  formValues: Record<string, unknown>;
  /** The server's description of the form. */
  data: unknown;
  type?: number | string;
  adSubType?: number | string;
  categoryId?: number | string;
  purchaseMethod?: number | string;
  /** The draft belongs to this sign-in alone. */
  userToken: string | null;
};

export type ItemState = { draftData: ItemDraft | null };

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
