import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Id } from '@/api/replies';
import { resetUserData, userLogout } from './userSlice';

/** A reply that the person has written, until the conversation on the server contains it. */
export type OutgoingReply = {
  key: string;
  sid: Id;
  /** Whom it is for. */
  name?: string;
  text: string;
  state: 'waiting' | 'sent' | 'failed';
  /** The server's error message, "" without one. Removed once the person has seen it. */
  failure?: string;
  /** How often the person had sent the same text before; undefined if unknown. */
  written?: number;
};

/** Whom a first message is for: the owner of the ad `id`, or the seller `uid`. */
export type Addressee = { id: Id; uid?: Id };

/** The key of a first message in `returned` and `firstMessages`. */
export const getFirstMessageKey = ({ id, uid }: Addressee) => JSON.stringify({ id, uid });

/** With the seller's name. */
type FirstMessage = Addressee & { name?: string };

type OutboxState = {
  replies: OutgoingReply[];
  /** Texts that didn't arrive and go back into the field: replies by `sid`, first messages by `placeOf`. */
  returned: Record<string, string>;
  /** First messages being sent, by `placeOf`. Those found here at a start were interrupted when the app closed. */
  firstMessages: Record<string, FirstMessage>;
};

const initialState: OutboxState = { replies: [], returned: {}, firstMessages: {} };

/** When the app or the session ends, replies still being sent count as failed: nobody knows whether they arrived. */
export const endReplies = <Outbox extends Partial<OutboxState>>({ replies = [], ...outbox }: Outbox) => ({
  ...outbox,
  replies: replies.map((reply): OutgoingReply =>
    reply.state === 'waiting' ? { ...reply, state: 'failed', failure: '' } : reply,
  ),
});

/** After the server ends a session, this stays for the same person; for others `resetForNextPerson` empties it. */
const outboxSlice = createSlice({
  name: 'outbox',
  initialState,
  reducers: {
    replyQueued: ({ replies }, { payload }: PayloadAction<Omit<OutgoingReply, 'state'>>) => {
      replies.push({ ...payload, state: 'waiting' });
    },
    /** Without a `failure` the server has accepted the reply. */
    replyEnded: ({ replies }, { payload: { key, failure } }: PayloadAction<{ key: string; failure?: string }>) => {
      const reply = replies.find((candidate) => candidate.key === key);
      if (reply) Object.assign(reply, { state: failure === undefined ? 'sent' : 'failed', failure });
    },
    failuresTold: ({ replies }, { payload: keys }: PayloadAction<string[]>) => {
      for (const reply of replies) if (keys.includes(reply.key)) delete reply.failure;
    },
    /** The conversation was loaded after these ended; the `lost` ones are missing in it. */
    repliesSettled: (state, { payload }: PayloadAction<{ arrived: OutgoingReply[]; lost: OutgoingReply[] }>) => {
      const { arrived, lost } = payload;
      const settled = new Set([...arrived, ...lost].map(({ key }) => key));
      state.replies = state.replies.filter(({ key }) => !settled.has(key));
      // Counts this text for later replies with the same one, which would otherwise seem to have arrived.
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
      firstMessages[getFirstMessageKey(payload)] = payload;
    },
    /** With an answer, or without. */
    firstMessageEnded: ({ firstMessages }, { payload: place }: PayloadAction<string>) => {
      delete firstMessages[place];
    },
    /** Keeps a first message being sent, or a reply being typed at a session's end: it returns unless taken out. */
    textKept: ({ returned }, { payload: [place, text] }: PayloadAction<[place: string, text: string]>) => {
      returned[place] = text;
    },
    returnedTextTaken: ({ returned }, { payload }: PayloadAction<Id>) => {
      delete returned[payload];
    },
    /**
     * The ad has a conversation now: a kept first message becomes a reply there, and loading it shows if it arrived.
     */
    firstMessageMoved: (
      { replies, returned, firstMessages },
      { payload: { place, sid } }: PayloadAction<{ place: string; sid: Id }>,
    ) => {
      const text = returned[place];
      if (!text || firstMessages[place]) return;
      replies.push({ key: place, sid, text, state: 'failed', written: 0 });
      delete returned[place];
    },
    /** Also drops its replies, except those still being sent. */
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
      // First messages being sent count as ended, too; `returned` has their text.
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
