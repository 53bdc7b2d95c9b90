/*
 * Builds the Redux store from the root reducer, the middleware and the inspector, and creates one
 * on import, from which the dispatch type is taken.
 */
import { configureStore } from '@reduxjs/toolkit';
import { api } from '@/api/api';
import { inspector } from '@/platform/inspector';
import { listenerMiddleware } from './listenerMiddleware';
import { resetForNextPerson } from './resetForNextPerson';
import { rootReducer } from './rootReducer';

/**
 * `resetForNextPerson` stands before the listeners and the API middleware, so a sign-in as
 * somebody else reaches them only after the former user's data is removed.
 */
export const createStore = () =>
  configureStore({
    reducer: rootReducer,
    // The overlay holds callbacks and views; all else is frozen, so nothing can change it unseen.
    middleware: (getDefaultMiddleware) =>
      getDefaultMiddleware({ serializableCheck: false, immutableCheck: false }).concat(
        resetForNextPerson,
        listenerMiddleware.middleware,
        api.middleware,
      ),
    devTools: false,
    enhancers: (getDefaultEnhancers) => getDefaultEnhancers().concat(inspector),
  });

export const store = createStore();

export type AppStore = typeof store;
export type AppDispatch = AppStore['dispatch'];
