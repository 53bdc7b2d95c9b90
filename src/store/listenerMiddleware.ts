import { createListenerMiddleware, type ThunkDispatch, type UnknownAction } from '@reduxjs/toolkit';
import { api } from '@/api/api';
import { readAfresh } from '@/api/readAfresh';
import { userApi } from '@/api/endpoints/user';
import type { RootState } from './rootReducer';

export const listenerMiddleware = createListenerMiddleware();

const startListening = listenerMiddleware.startListening.withTypes<
  RootState,
  ThunkDispatch<RootState, unknown, UnknownAction>
>();

/** No screen subscribes to the current user: whoever finds the record outdated has it asked for here. */
startListening({
  matcher: api.util.invalidateTags.match,
  effect: async ({ payload: tags }, { dispatch, getState }) => {
    if (!tags.includes('UserData')) return;
    if (getState().user.userToken) dispatch(readAfresh(userApi.endpoints.getUserMe, {}));
  },
});
