import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Conversation } from '@/api/endpoints/ConversationPage';

export type MessagesListState = { data: { list: Conversation[] } };

const initialState: MessagesListState = { data: { list: [] } };

const messagesListSlice = createSlice({
  name: 'messagesList',
  initialState,
  reducers: {
    deleteMessage: ({ data }, { payload }: PayloadAction<Conversation['id']>) => {
      data.list = data.list.filter(({ id }) => id !== payload);
    },
    updateMessageListValue: (
      { data },
      {
        payload: { sid, paramName, value },
      }: PayloadAction<{ sid: Conversation['sid']; paramName: string; value: unknown }>,
    ) => {
      for (const conversation of data.list) if (conversation.sid === sid) conversation[paramName] = value;
    },
  },
});

export const { deleteMessage, updateMessageListValue } = messagesListSlice.actions;

export default messagesListSlice.reducer;
