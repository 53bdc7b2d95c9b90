import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ItemCardData } from '@/api/endpoints/ItemCardData';

export type RecentAdsState = {
  ads: Record<string, ItemCardData>;
  /** Newest first; each a number or a text, as the ad was opened. */
  adIds: (number | string)[];
  categoryIds: number[];
};

const MAX_RECENT = 300;

const initialState: RecentAdsState = { ads: {}, adIds: [], categoryIds: [] };

const recentAdsSlice = createSlice({
  name: 'recentAds',
  initialState,
  reducers: {
    /** The ad of an id that drops off the end stays in `ads` until the next start: see `cleanRecentAds`. */
    addRecentAd: (state, { payload: { id, item } }: PayloadAction<{ id: number | string; item: ItemCardData }>) => {
      state.adIds = [id, ...state.adIds.filter((recent) => recent !== id)].slice(0, MAX_RECENT);
      state.ads[id] = item;
      const { category_id } = item;
      if (typeof category_id === 'number' && !state.categoryIds.includes(category_id)) {
        state.categoryIds.unshift(category_id);
      }
    },
    removeAllRecentAds: () => initialState,
  },
});

export const { addRecentAd, removeAllRecentAds } = recentAdsSlice.actions;

export default recentAdsSlice.reducer;
