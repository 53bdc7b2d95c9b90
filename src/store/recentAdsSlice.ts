import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

export type RecentAd = { id: number | string; category_id?: unknown; [field: string]: unknown };

export type RecentAdsState = {
  ads: Record<string, RecentAd>;
  /** Newest first, each in the form in which the ad was opened. */
  adIds: (number | string)[];
  categoryIds: number[];
};

const MAX_RECENT = 300;

const initialState: RecentAdsState = { ads: {}, adIds: [], categoryIds: [] };

const recentAdsSlice = createSlice({
  name: 'recentAds',
  initialState,
  reducers: {
    /** The record of an id that falls off the end stays until the next start prunes it. */
    addRecentAd: (state, { payload: { id, item } }: PayloadAction<{ id: number | string; item: RecentAd }>) => {
      state.adIds = [id, ...state.adIds.filter((recent) => recent !== id)].slice(0, MAX_RECENT);
      state.ads[id] = item;
      const { category_id } = item;
      if (typeof category_id === 'number' && !state.categoryIds.includes(category_id)) {
        state.categoryIds.unshift(category_id);
      }
    },
    removeAllRecentAds: (state) => {
      state.ads = {};
      state.adIds = [];
    },
  },
});

export const { addRecentAd, removeAllRecentAds } = recentAdsSlice.actions;

export default recentAdsSlice.reducer;
