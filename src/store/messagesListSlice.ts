import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

export type StoredConversation = {
  id: number | string;
  sid: number | string;
  unread?: number;
  [field: string]: unknown;
};

export type MessagesListState = { data: { list: StoredConversation[] } };

const initialState: MessagesListState = { data: { list: [] } };

const messagesListSlice = createSlice({
  name: 'messagesList',
  initialState,
  reducers: {
    deleteMessage: ({ data }, { payload }: PayloadAction<StoredConversation['id']>) => {
      data.list = data.list.filter(({ id }) => id !== payload);
    },
    updateMessageListValue: (
      { data },
      {
        payload: { sid, paramName, value },
      }: PayloadAction<{ sid: StoredConversation['sid']; paramName: string; value: unknown }>,
    ) => {
      for (const conversation of data.list) if (conversation.sid === sid) conversation[paramName] = value;
    },
  },
});

export const { deleteMessage, updateMessageListValue } = messagesListSlice.actions;

export default messagesListSlice.reducer;
