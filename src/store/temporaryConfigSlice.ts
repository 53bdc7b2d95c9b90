import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { SavedAd } from '@/api/endpoints/SavedRows';

/** What a signed-out person was about to do when asked to sign in. */
export type LoginRedirect = {
  screen?: string;
  params?: Record<string, unknown>;
  /** The ad that led to the sign-in; it is loaded again afterwards. */
  refetchItemId?: number | string;
  /** Asked on a seller's page: then the seller, not an ad, is loaded again. */
  isBusinessUser?: boolean;
  userId?: number | string;
};

export type StoredRoute = { screen: string; params?: Record<string, unknown> };

/** Forgotten when the app closes. */
type TemporaryConfigState = {
  redirectAfterLogin: LoginRedirect | null;
  redirectAfterVerification: StoredRoute | null;
  /** The ad whose heart a signed-out person pressed. */
  awaitingSavedItem: SavedAd | null;
};

const initialState: TemporaryConfigState = {
  redirectAfterLogin: null,
  redirectAfterVerification: null,
  awaitingSavedItem: null,
};

const temporaryConfigSlice = createSlice({
  name: 'temporaryConfig',
  initialState,
  reducers: {
    setRedirectAfterLogin: (state, { payload }: PayloadAction<LoginRedirect>) => {
      state.redirectAfterLogin = payload;
    },
    clearRedirectAfterLogin: (state) => {
      state.redirectAfterLogin = null;
    },
    setRedirectAfterVerification: (state, { payload }: PayloadAction<StoredRoute>) => {
      state.redirectAfterVerification = payload;
    },
    clearRedirectAfterVerification: (state) => {
      state.redirectAfterVerification = null;
    },
    setAwaitingSavedItem: (state, { payload }: PayloadAction<SavedAd>) => {
      state.awaitingSavedItem = payload;
    },
    clearAwaitingSavedItem: (state) => {
      state.awaitingSavedItem = null;
    },
    resetTemporaryConfig: () => initialState,
  },
});

export const {
  setRedirectAfterLogin,
  clearRedirectAfterLogin,
  setRedirectAfterVerification,
  clearRedirectAfterVerification,
  setAwaitingSavedItem,
  clearAwaitingSavedItem,
  resetTemporaryConfig,
} = temporaryConfigSlice.actions;

export default temporaryConfigSlice.reducer;
