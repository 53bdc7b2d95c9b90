import { configureStore } from '@reduxjs/toolkit';
import { api } from '@/api/api';
import { rootReducer } from './rootReducer';

export const store = configureStore({
  reducer: rootReducer,
  // The overlay holds callbacks and views.
  middleware: (getDefaultMiddleware) => getDefaultMiddleware({ serializableCheck: false }).concat(api.middleware),
  devTools: false,
});

export type AppDispatch = typeof store.dispatch;
