import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Id } from '@/api/replies';
import { resetUserData, userLogout } from './userSlice';

/** An answer in a conversation, until the server shows it. */
export type OutgoingReply = {
  key: string;
  sid: Id;
  text: string;
  state: 'waiting' | 'sent' | 'failed';
  /** How often the person had written the same before. */
  written: number;
};

type OutboxState = {
  replies: OutgoingReply[];
  /** What didn't arrive, by conversation; it goes back into the field. */
  returned: Record<string, string>;
};

const initialState: OutboxState = { replies: [], returned: {} };

/** Forgotten when the app closes or the session ends. */
const outboxSlice = createSlice({
  name: 'outbox',
  initialState,
  reducers: {
    replyQueued: ({ replies }, { payload }: PayloadAction<Omit<OutgoingReply, 'state'>>) => {
      replies.push({ ...payload, state: 'waiting' });
    },
    replyEnded: ({ replies }, { payload }: PayloadAction<{ key: string; state: 'sent' | 'failed' }>) => {
      const reply = replies.find(({ key }) => key === payload.key);
      if (reply) reply.state = payload.state;
    },
    repliesSettled: (state, { payload: { sid, lost } }: PayloadAction<{ sid: Id; lost: string[] }>) => {
      state.replies = state.replies.filter((reply) => String(reply.sid) !== String(sid) || reply.state === 'waiting');
      if (lost.length) state.returned[sid] = [state.returned[sid], ...lost].filter(Boolean).join('\n');
    },
    returnedTextTaken: ({ returned }, { payload }: PayloadAction<Id>) => {
      delete returned[payload];
    },
  },
  extraReducers: (builder) =>
    builder.addCase(resetUserData, () => initialState).addCase(userLogout, () => initialState),
});

export const { replyQueued, replyEnded, repliesSettled, returnedTextTaken } = outboxSlice.actions;

export default outboxSlice.reducer;
