import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Id } from '@/api/replies';
import { resetUserData, userLogout } from './userSlice';

/** An answer in a conversation, until the server shows it. */
export type OutgoingReply = {
  key: string;
  sid: Id;
  /** Whom it is for. */
  name?: string;
  text: string;
  state: 'waiting' | 'sent' | 'failed';
  /** What the server said against it, empty if it said nothing. It goes once the person has been told. */
  failure?: string;
  /** How often the person had written the same before, unless nobody knows. */
  written?: number;
};

/** Whom a first message is for, as the server is asked: the ad by its `id`, or the seller by `uid`. */
export type Addressee = { id: Id; uid?: Id };

/** What a first message is kept by. */
export const placeOf = ({ id, uid }: Addressee) => JSON.stringify({ id, uid });

/** With the seller's name. */
type FirstMessage = Addressee & { name?: string };

type OutboxState = {
  replies: OutgoingReply[];
  /** What didn't arrive goes back into the field. It is kept by its conversation, a first message by its `placeOf`. */
  returned: Record<string, string>;
  /** First messages under way, by the same. Those that the last run left here were cut off by its end. */
  firstMessages: Record<string, FirstMessage>;
};

const initialState: OutboxState = { replies: [], returned: {}, firstMessages: {} };

/**
 * What the last run of the app left, or a session that the server ended. Nobody knows what became of the replies that were
 * still under way.
 */
export const endReplies = <Outbox extends Partial<OutboxState>>({ replies = [], ...outbox }: Outbox) => ({
  ...outbox,
  replies: replies.map((reply): OutgoingReply =>
    reply.state === 'waiting' ? { ...reply, state: 'failed', failure: '' } : reply,
  ),
});

/** What a session leaves that the server ended waits for the same person; `resetForNextPerson` sees to it. */
const outboxSlice = createSlice({
  name: 'outbox',
  initialState,
  reducers: {
    replyQueued: ({ replies }, { payload }: PayloadAction<Omit<OutgoingReply, 'state'>>) => {
      replies.push({ ...payload, state: 'waiting' });
    },
    /** With a `failure` unless the server said yes. */
    replyEnded: ({ replies }, { payload: { key, failure } }: PayloadAction<{ key: string; failure?: string }>) => {
      const reply = replies.find((candidate) => candidate.key === key);
      if (reply) Object.assign(reply, { state: failure === undefined ? 'sent' : 'failed', failure });
    },
    failuresTold: ({ replies }, { payload: keys }: PayloadAction<string[]>) => {
      for (const reply of replies) if (keys.includes(reply.key)) delete reply.failure;
    },
    /** The conversation was read since these ended; it lacks the lost ones. */
    repliesSettled: (state, { payload }: PayloadAction<{ arrived: OutgoingReply[]; lost: OutgoingReply[] }>) => {
      const { arrived, lost } = payload;
      const settled = new Set([...arrived, ...lost].map(({ key }) => key));
      state.replies = state.replies.filter(({ key }) => !settled.has(key));
      // Where the same text waits once more, the conversation shows this one already.
      for (const { sid, text } of arrived) {
        for (const later of state.replies) {
          const isSame = String(later.sid) === String(sid) && later.text.trim() === text.trim();
          if (isSame && later.written !== undefined) later.written += 1;
        }
      }
      for (const { sid, text } of lost) {
        state.returned[sid] = [state.returned[sid], text].filter(Boolean).join('\n');
      }
    },
    firstMessageSent: ({ firstMessages }, { payload }: PayloadAction<FirstMessage>) => {
      firstMessages[placeOf(payload)] = payload;
    },
    /** With an answer, or without. */
    firstMessageEnded: ({ firstMessages }, { payload: place }: PayloadAction<string>) => {
      delete firstMessages[place];
    },
    /** Of a first message under way, or of an answer that a session's end cut off: it comes back unless it is taken out. */
    textKept: ({ returned }, { payload: [place, text] }: PayloadAction<[place: string, text: string]>) => {
      returned[place] = text;
    },
    returnedTextTaken: ({ returned }, { payload }: PayloadAction<Id>) => {
      delete returned[payload];
    },
    /** Once the ad has a conversation, its button leads there, which tells whether a first message has arrived. */
    firstMessageMoved: (
      { replies, returned, firstMessages },
      { payload: { place, sid } }: PayloadAction<{ place: string; sid: Id }>,
    ) => {
      const text = returned[place];
      if (!text || firstMessages[place]) return;
      replies.push({ key: place, sid, text, state: 'failed', written: 0 });
      delete returned[place];
    },
    /** All that was meant for it goes, too, but for what is still on its way. */
    conversationRemoved: (outbox, { payload }: PayloadAction<Id>) => {
      delete outbox.returned[payload];
      outbox.replies = outbox.replies.filter(
        ({ sid, state }) => state === 'waiting' || String(sid) !== String(payload),
      );
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(resetUserData, () => initialState)
      // A first message that is under way ends here all the same.
      .addCase(userLogout, (outbox) => ({ ...endReplies(outbox), firstMessages: {} })),
});

export const {
  replyQueued,
  replyEnded,
  failuresTold,
  firstMessageEnded,
  firstMessageMoved,
  firstMessageSent,
  repliesSettled,
  textKept,
  returnedTextTaken,
  conversationRemoved,
} = outboxSlice.actions;

export default outboxSlice.reducer;
