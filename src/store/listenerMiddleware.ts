import { createListenerMiddleware } from '@reduxjs/toolkit';
import { api } from '@/api/api';
import { readAfresh } from '@/api/readAfresh';
import { messagesApi } from '@/api/endpoints/messages';
import { userApi } from '@/api/endpoints/user';
import { endsSession } from '@/api/request';
import type { RootState } from './rootReducer';
import { takeConversation } from './settleReplies';
import type { AppDispatch } from './store';

export const listenerMiddleware = createListenerMiddleware();

const startListening = listenerMiddleware.startListening.withTypes<RootState, AppDispatch>();

/** No screen subscribes to the current user: whoever finds the record outdated has it asked for here. */
startListening({
  matcher: api.util.invalidateTags.match,
  effect: async ({ payload: tags }, { dispatch, getState }) => {
    if (!tags.includes('UserData')) return;
    if (getState().user.userToken) dispatch(readAfresh(userApi.endpoints.getUserMe, {}));
  },
});

/**
 * Each reading of a conversation settles the replies to it that have ended, whoever asked for it. The catalogue sees to it
 * that none is older than these. What it tells of a conversation once the session has ended doesn't count.
 */
startListening({
  matcher: messagesApi.endpoints.getMessageInfo.matchFulfilled,
  effect: ({ payload, meta }, { dispatch, getState }) => {
    if (getState().user.userToken && !endsSession(payload))
      dispatch(takeConversation(meta.arg.originalArgs.sid, payload));
  },
});
