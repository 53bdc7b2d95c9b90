import { createListenerMiddleware } from '@reduxjs/toolkit';
import { api } from '@/api/api';
import { reloadQuery } from '@/api/reloadQuery';
import { messagesApi } from '@/api/endpoints/messages';
import { userApi } from '@/api/endpoints/user';
import { endsSession } from '@/api/request';
import type { RootState } from './rootReducer';
import { applyConversation } from './settleReplies';
import type { AppDispatch } from './store';

export const listenerMiddleware = createListenerMiddleware();

const startListening = listenerMiddleware.startListening.withTypes<RootState, AppDispatch>();

/** No screen subscribes to `getUserMe`, so it is loaded again here when its tag is invalidated. */
startListening({
  matcher: api.util.invalidateTags.match,
  effect: async ({ payload: tags }, { dispatch, getState }) => {
    if (!tags.includes('UserData')) return;
    if (getState().user.userToken) dispatch(reloadQuery(userApi.endpoints.getUserMe, {}));
  },
});

/**
 * Whenever a conversation has loaded, checks whether the messages that the user has sent are in it. The conversation is
 * never older than these messages: `read` in `api/endpointKinds.ts` sees to that. What the server sends after the end
 * of the session is ignored.
 */
startListening({
  matcher: messagesApi.endpoints.getMessageInfo.matchFulfilled,
  effect: ({ payload, meta }, { dispatch, getState }) => {
    if (getState().user.userToken && !endsSession(payload))
      dispatch(applyConversation(meta.arg.originalArgs.sid, payload));
  },
});
