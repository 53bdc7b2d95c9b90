import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { SessionData } from '@/api/endpoints/SessionData';
import type { Id } from '@/api/replies';
import type { AccountType } from '@/common/enums';
import type { Language } from '@/i18n/languages';

/** Bounds of a wallet top-up, in dram, until the server names its own. */
export const MIN_PAYMENT_AMOUNT = 200;
export const MAX_PAYMENT_AMOUNT = 100000;

/** 0 follows the device. */
export type ColorScheme = 0 | 1 | 2;

/** Sign-in replies are merged in whole, so the slice may hold more than is listed here. */
export type UserState = SessionData & {
  tutorial: Record<string, unknown>;
  /** In effect: 1 light, 2 dark, 0 not worked out yet. */
  theme: ColorScheme;
  /** The theme that the person has chosen. */
  colorScheme: ColorScheme;
  nufComplete: number;
  sessionCount: number;
  /** 0 never answered, 1 dismissed, 2 went to rate. */
  reviewAsked: 0 | 1 | 2;
  isUserBanned: boolean;
  auth: boolean;
  notifAsked?: number;
};

const initialState: UserState = {
  tutorial: {},
  theme: 0,
  colorScheme: 0,
  language: 'am',
  nufComplete: 0,
  sessionCount: 0,
  reviewAsked: 0,
  isUserBanned: false,
  userToken: null,
  auth: false,
  data: [] as UserState['data'],
  payments: { minAmount: MIN_PAYMENT_AMOUNT, maxAmount: MAX_PAYMENT_AMOUNT },
};

/** The signed-in person's id, wherever the sign-in reply put it. */
export const getUserId = ({ id, data }: Partial<Pick<UserState, 'id' | 'data'>>) => id ?? data?.id;

/** Whether the signed-in person has this id. */
export const isOneself = (user: UserState, id: Id | undefined) =>
  !!user.userToken && id !== undefined && String(id) === String(getUserId(user));

/** Bounds of a wallet top-up, in dram. */
export const getPaymentLimits = ({ payments }: Pick<UserState, 'payments'>) => ({
  minAmount: Number(payments?.minAmount) || MIN_PAYMENT_AMOUNT,
  maxAmount: Number(payments?.maxAmount) || MAX_PAYMENT_AMOUNT,
});

const userSlice = createSlice({
  name: 'user',
  initialState,
  reducers: {
    setUserData: (state, { payload }: PayloadAction<Partial<UserState>>) => ({
      ...state,
      ...payload,
      // An account may have no language; then the phone's stays.
      language: payload.language ?? state.language,
    }),
    /** The server ended the session. The person's id stays, so that a sign-in by somebody else is noticed. */
    userLogout: (state) => {
      const id = getUserId(state);
      if (id !== undefined) state.id = id;
      state.userToken = null;
      state.auth = false;
      state.data = initialState.data;
    },
    /** The person signed out: only the phone's settings stay. `resetForNextPerson` empties the rest of the store. */
    resetUserData: ({ language, theme, colorScheme, nufComplete }) => ({
      ...initialState,
      language,
      theme,
      colorScheme,
      nufComplete,
    }),
    userSetLanguage: (state, { payload }: PayloadAction<Language>) => {
      state.language = payload;
    },
    userSetTheme: (state, { payload }: PayloadAction<1 | 2>) => {
      state.theme = payload;
    },
    userSetColorScheme: (state, { payload }: PayloadAction<ColorScheme>) => {
      state.colorScheme = payload;
    },
    completeNUF: (state, { payload }: PayloadAction<1>) => {
      state.nufComplete = payload;
    },
    increaseSessionCount: (state) => {
      state.sessionCount += 1;
    },
    setReviewAsked: (state, { payload }: PayloadAction<1 | 2>) => {
      state.reviewAsked = payload;
    },
    setNotifAsked: (state, { payload }: PayloadAction<2>) => {
      state.notifAsked = payload;
    },
    setRulesAccepted: (state, { payload }: PayloadAction<true>) => {
      state.rules_accepted = payload;
    },
    setAccountType: (state, { payload }: PayloadAction<AccountType>) => {
      state.account_type = payload;
    },
    setPayments: (state, { payload }: PayloadAction<UserState['payments']>) => {
      state.payments = payload;
    },
  },
});

export const {
  setUserData,
  userLogout,
  resetUserData,
  userSetLanguage,
  userSetTheme,
  userSetColorScheme,
  completeNUF,
  increaseSessionCount,
  setReviewAsked,
  setNotifAsked,
  setRulesAccepted,
  setAccountType,
  setPayments,
} = userSlice.actions;

export default userSlice.reducer;
