import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Id } from '@/api/replies';
import { deleteDraftItem, setDraftItemsData } from './myItemsListSlice';
import { resetUserData, userLogout } from './userSlice';

/** A message that the user has written in a conversation, kept until the conversation on the server contains it. */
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

/** The key of a first message in `unsent` and `firstMessages`. */
export const getFirstMessageKey = ({ id, uid }: Addressee) => JSON.stringify({ id, uid });

const DRAFT = 'draft ';

/** The key in `unsent` of the changes to a draft from My Ads. */
export const getDraftKey = (id: Id) => DRAFT + id;

/** A text, or the values of a form. */
export type Written = string | Record<string, unknown>;

/** Of a text, `Object.values` returns the characters. */
const isBlank = (written: Written) => Object.values(written).every((part) => (part ?? '') === '');

export const isSameWriting = (one?: Written, other?: Written) => JSON.stringify(one) === JSON.stringify(other);

/** A review that may have arrived. */
type SentReview = {
  /** Its key in `unsent`. */
  keptAs: string;
  /** What people had written when it was sent. */
  written?: Written;
  /** How many reviews the person had written before. */
  left?: number;
};

/** What people have entered in the form for a first message. */
export type FirstMessageValues = {
  text?: string;
  /** Their own name, which some forms ask for. */
  signature?: string;
  isWithoutResume?: boolean;
  /** An earlier try got no answer. The next one first looks for the conversation that it may have started. */
  mayHaveArrived?: boolean;
};

/** `name` is the seller's. */
type FirstMessage = Addressee & { name?: string };

export type OutboxState = {
  /** What people are writing, by the keys of `useKeptState` and `getDraftKey`. */
  unsent: Record<string, Written>;
  /** The last review, until it is known whether it has arrived. */
  sentReview?: SentReview;
  replies: OutgoingReply[];
  /** Replies that didn't arrive, by `sid`. They go back into the field of their conversation. */
  returned: Record<string, string>;
  /**
   * First messages being sent, by `getFirstMessageKey`. Those still here when the app starts were interrupted when it
   * closed.
   */
  firstMessages: Record<string, FirstMessage>;
};

const initialState: OutboxState = { unsent: {}, replies: [], returned: {}, firstMessages: {} };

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
    /** Removes the record if `written` is blank or missing. */
    writingKept: ({ unsent }, { payload }: PayloadAction<[key: string, written?: Written]>) => {
      const [key, written = ''] = payload;
      if (isBlank(written)) delete unsent[key];
      else unsent[key] = written;
    },
    /** The server has accepted what people had written. What they have changed or begun since stays. */
    writingAccepted: ({ unsent }, { payload: [key, written] }: PayloadAction<[key: string, written?: Written]>) => {
      if (isSameWriting(unsent[key], written)) delete unsent[key];
    },
    reviewSent: (outbox, { payload }: PayloadAction<SentReview>) => {
      outbox.sentReview = payload;
    },
    reviewSettled: (outbox) => {
      delete outbox.sentReview;
    },
    /** Takes over what people have written or sent in another tab of the browser. */
    writingReplaced: (outbox, { payload }: PayloadAction<Partial<OutboxState>>) => {
      const { unsent = {}, returned = {}, sentReview } = payload;
      Object.assign(outbox, { unsent, returned, sentReview });
    },
    replyQueued: ({ replies }, { payload }: PayloadAction<Omit<OutgoingReply, 'state'>>) => {
      replies.push({ ...payload, state: 'waiting' });
    },
    /** Without a `failure` the server has accepted the reply. */
    replyEnded: ({ replies }, { payload: { key, failure } }: PayloadAction<{ key: string; failure?: string }>) => {
      const reply = replies.find((candidate) => candidate.key === key);
      if (reply) Object.assign(reply, { state: failure === undefined ? 'sent' : 'failed', failure });
    },
    failuresShown: ({ replies }, { payload: keys }: PayloadAction<string[]>) => {
      for (const reply of replies) if (keys.includes(reply.key)) delete reply.failure;
    },
    /** Removes the replies that have `arrived`, and puts the `lost` ones back into their field. */
    repliesSettled: (state, { payload }: PayloadAction<{ arrived: OutgoingReply[]; lost: OutgoingReply[] }>) => {
      const { arrived, lost } = payload;
      const settled = new Set([...arrived, ...lost].map(({ key }) => key));
      state.replies = state.replies.filter(({ key }) => !settled.has(key));
      // Later replies with the same text count this one as written before them.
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
    /** The request has ended, with or without an answer. */
    firstMessageEnded: ({ firstMessages }, { payload: key }: PayloadAction<string>) => {
      delete firstMessages[key];
    },
    returnedTextTaken: ({ returned }, { payload }: PayloadAction<Id>) => {
      delete returned[payload];
    },
    /**
     * The ad has a conversation now, so the text of its first message belongs there. It becomes a failed reply, which
     * `findMissing` looks for among the messages.
     */
    firstMessageMoved: (
      { unsent, replies, firstMessages },
      { payload: { key, sid } }: PayloadAction<{ key: string; sid: Id }>,
    ) => {
      if (firstMessages[key]) return;
      const { text } = (unsent[key] ?? {}) as FirstMessageValues;
      if (text) replies.push({ key, sid, text, state: 'failed', written: 0 });
      delete unsent[key];
    },
    /** Removes what people were writing in the conversation, and their replies in it, except those still being sent. */
    conversationRemoved: (outbox, { payload }: PayloadAction<Id>) => {
      delete outbox.unsent[payload];
      delete outbox.returned[payload];
      outbox.replies = outbox.replies.filter(
        ({ sid, state }) => state === 'waiting' || String(sid) !== String(payload),
      );
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(deleteDraftItem, ({ unsent }, { payload: { id } }) => {
        delete unsent[getDraftKey(id)];
      })
      // Removes changes to drafts that were posted or deleted on another phone. Only a whole list shows that.
      .addCase(setDraftItemsData, ({ unsent }, { payload: { list = [], adCounts } }) => {
        if (!adCounts || list.length < adCounts.draft) return;
        const left = list.map(({ id }) => getDraftKey(id));
        for (const key of Object.keys(unsent)) if (key.startsWith(DRAFT) && !left.includes(key)) delete unsent[key];
      })
      .addCase(resetUserData, () => initialState)
      // First messages being sent count as ended, too; `unsent` has their text.
      .addCase(userLogout, (outbox) => ({ ...endReplies(outbox), firstMessages: {} })),
});

export const {
  replyQueued,
  replyEnded,
  failuresShown,
  firstMessageEnded,
  firstMessageMoved,
  firstMessageSent,
  repliesSettled,
  reviewSent,
  reviewSettled,
  returnedTextTaken,
  writingAccepted,
  writingKept,
  writingReplaced,
  conversationRemoved,
} = outboxSlice.actions;

export default outboxSlice.reducer;
