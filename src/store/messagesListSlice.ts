/*
 * Holds a list of conversations and two reducers that rebuild it, one without a given row and one
 * with a single field of a row changed.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Conversation } from '@/api/endpoints/ConversationPage';

type MessagesListState = { data: { list: Conversation[] } };

const initialState: MessagesListState = { data: { list: [] } };

/** Nothing reads or fills it yet: the inbox lives in the cache of replies. */
const messagesListSlice = createSlice({
  name: 'messagesList',
  initialState,
  reducers: {
    // Rows are matched by `id` here, but by `sid` in the update below.
    deleteMessage: ({ data }, { payload }: PayloadAction<Conversation['id']>) => {
      data.list = data.list.filter(({ id }) => id !== payload);
    },
    updateMessageListValue: (
      { data },
      {
        payload: { sid, paramName, value },
      }: PayloadAction<{ sid: Conversation['sid']; paramName: string; value: unknown }>,
    ) => {
      // A field the row lacks is added; an unknown `sid` changes no row.
      data.list = data.list.map((row) => (row.sid === sid ? { ...row, [paramName]: value } : row));
    },
  },
});

export const { deleteMessage, updateMessageListValue } = messagesListSlice.actions;

export default messagesListSlice.reducer;
