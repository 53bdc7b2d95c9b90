/*
 * Joins the slice reducers and the API cache into one state tree, whose type follows from the
 * reducers. `restoreState` is handled above the slices, so none of them needs a case for it;
 * before a first state exists, it goes to them like other actions.
 */
import { combineReducers, createAction, type UnknownAction } from '@reduxjs/toolkit';
import { api } from '@/api/api';
import app from './appSlice';
import feed from './feedSlice';
import item from './itemSlice';
import messagesList from './messagesListSlice';
import myItemsList from './myItemsListSlice';
import outbox from './outboxSlice';
import overlay from './overlaySlice';
import purchases from './purchasesSlice';
import recentAds from './recentAdsSlice';
import savedItems from './savedItemsSlice';
import search from './searchSlice';
import temporaryConfig from './temporaryConfigSlice';
import user from './userSlice';

const slices = combineReducers({
  api: api.reducer,
  user,
  feed,
  myItemsList,
  temporaryConfig,
  overlay,
  savedItems,
  recentAds,
  search,
  messagesList,
  item,
  outbox,
  purchases,
  app,
});

export type RootState = ReturnType<typeof slices>;

export const restoreState = createAction<Partial<RootState>>('restoreState');

/**
 * The merge is shallow: a slice in the payload replaces the present one whole, and slices that it
 * lacks stay.
 */
export const rootReducer = (state: RootState | undefined, action: UnknownAction): RootState =>
  state && restoreState.match(action) ? { ...state, ...action.payload } : slices(state, action);
