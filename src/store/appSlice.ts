import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { FeatureAnnouncement } from '@/api/endpoints/FeatureAnnouncement';
import { purchaseSent } from './purchasesSlice';
import { resetUserData } from './userSlice';

/** What people pay for when they leave for a payment app. */
export type PaymentSource =
  'renew' | 'republish' | 'combo' | 'promotion' | 'accountUpgrade' | 'placeToHomePage' | 'add' | 'AddBundleScreen';

/** What people are paying for in a payment app. */
type AppRedirectionState = {
  screen: PaymentSource | null;
  id: number | string | null;
  /** The payment app has opened the link that leads back. */
  isPaymentCompleted: boolean | null;
};

/** What people wanted to buy when they left for a payment app, and what the wallet held then. */
export type UnfinishedPurchase = {
  what: string;
  balance: number;
  /** When people came back to the app and the money wasn't there. */
  unpaidSince?: number;
};

export type CategoryBreadcrumbs = {
  currentPath: { title: string; id: number; level: number }[];
  /** The category whose children are listed; 0 the top level, null no drill-down. */
  currentCategoryId: number | null;
};

export type AppState = {
  data: {
    lastStateBeforeAppRedirection?: Partial<AppRedirectionState>;
    /** Neither this nor `userVerified` is read yet: the app takes both from the reply of `getAppInit`. */
    unreadMessages?: number;
    userVerified?: unknown;
  };
  /** Kept until it is bought or people are told: they may close its page, and the phone may end the app. */
  unfinishedPurchase: UnfinishedPurchase | null;
  /** Not filled yet: announcement screens get theirs as a route parameter. */
  featureAnnouncements: FeatureAnnouncement[];
  /** The newest build for which the update prompt was shown. */
  optionalUpdateDialog: { buildNumber: number };
  categoryBreadcrumbs: CategoryBreadcrumbs;
};

const initialState: AppState = {
  data: {},
  unfinishedPurchase: null,
  featureAnnouncements: [],
  optionalUpdateDialog: { buildNumber: 0 },
  categoryBreadcrumbs: { currentPath: [], currentCategoryId: null },
};

const appSlice = createSlice({
  name: 'app',
  initialState,
  reducers: {
    setLastStateBeforeAppRedirection: ({ data }, { payload }: PayloadAction<Partial<AppRedirectionState>>) => {
      data.lastStateBeforeAppRedirection = { ...data.lastStateBeforeAppRedirection, ...payload };
    },
    setUnfinishedPurchase: (state, { payload }: PayloadAction<UnfinishedPurchase | null>) => {
      state.unfinishedPurchase = payload;
    },
    setUnreadMessagesCounter: ({ data }, { payload }: PayloadAction<number>) => {
      data.unreadMessages = payload;
    },
    decrementUnreadMessagesCounter: ({ data }) => {
      if (data.unreadMessages && data.unreadMessages > 0) data.unreadMessages -= 1;
    },
    setAppDataUserVerified: ({ data }, { payload }: PayloadAction<unknown>) => {
      data.userVerified = payload;
    },
    setOptionalUpdateDialog: (state, { payload }: PayloadAction<AppState['optionalUpdateDialog']>) => {
      state.optionalUpdateDialog = payload;
    },
    setCategoryBreadcrumbs: (state, { payload }: PayloadAction<CategoryBreadcrumbs>) => {
      state.categoryBreadcrumbs = payload;
    },
    clearCategoryBreadcrumbs: (state) => {
      state.categoryBreadcrumbs = initialState.categoryBreadcrumbs;
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(purchaseSent, (state, { payload }) => {
        if (payload.what === state.unfinishedPurchase?.what) state.unfinishedPurchase = null;
      })
      .addCase(resetUserData, (state) => {
        state.unfinishedPurchase = null;
      }),
});

export const {
  setLastStateBeforeAppRedirection,
  setUnfinishedPurchase,
  setUnreadMessagesCounter,
  decrementUnreadMessagesCounter,
  setAppDataUserVerified,
  setOptionalUpdateDialog,
  setCategoryBreadcrumbs,
  clearCategoryBreadcrumbs,
} = appSlice.actions;

export default appSlice.reducer;
