import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { SavedAd, SavedSearch, SavedUser } from '@/api/endpoints/SavedRows';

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

/** What a signed-out person pressed the heart of. */
export type AwaitingSavedItem =
  { kind: 'ad'; item: SavedAd } | { kind: 'search'; item: SavedSearch } | { kind: 'user'; item: SavedUser };

export type StoredRoute = { screen: string; params?: Record<string, unknown> };

/** Forgotten when the app closes. */
type TemporaryConfigState = {
  redirectAfterLogin: LoginRedirect | null;
  redirectAfterVerification: StoredRoute | null;
  awaitingSavedItem: AwaitingSavedItem | null;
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
    // People want one thing at a time: each of these two replaces the other.
    setRedirectAfterLogin: (state, { payload }: PayloadAction<LoginRedirect>) => {
      state.redirectAfterLogin = payload;
      state.awaitingSavedItem = null;
    },
    setRedirectAfterVerification: (state, { payload }: PayloadAction<StoredRoute>) => {
      state.redirectAfterVerification = payload;
    },
    clearRedirectAfterVerification: (state) => {
      state.redirectAfterVerification = null;
    },
    setAwaitingSavedItem: (state, { payload }: PayloadAction<AwaitingSavedItem>) => {
      state.awaitingSavedItem = payload;
      state.redirectAfterLogin = null;
    },
    clearAwaitingSavedItem: (state) => {
      state.awaitingSavedItem = null;
    },
    /** Forgets all that people wanted to do after the sign-in. */
    clearAwaitingSignIn: (state) => {
      state.redirectAfterLogin = null;
      state.awaitingSavedItem = null;
    },
    resetTemporaryConfig: () => initialState,
  },
});

export const {
  setRedirectAfterLogin,
  setRedirectAfterVerification,
  clearRedirectAfterVerification,
  setAwaitingSavedItem,
  clearAwaitingSavedItem,
  clearAwaitingSignIn,
  resetTemporaryConfig,
} = temporaryConfigSlice.actions;

export default temporaryConfigSlice.reducer;
