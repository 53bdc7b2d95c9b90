/*
 * Collects the ids of announcements under the number of their screen; its one reducer only adds,
 * so nothing here empties the record.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

type FeedState = {
  /** The feature announcements already shown, by the number of the screen where they showed. */
  featureAnnouncementsIdsByScreenIndex: Record<number, number[]>;
};

const initialState: FeedState = { featureAnnouncementsIdsByScreenIndex: {} };

const feedSlice = createSlice({
  name: 'feed',
  initialState,
  reducers: {
    setFeatureAnnouncementsIdsByScreenIndex: (
      { featureAnnouncementsIdsByScreenIndex: shown },
      { payload: { screenIndex, id } }: PayloadAction<{ screenIndex: number; id: number }>,
    ) => {
      // The first id of a screen creates its array: id 7 on screen 2 turns {} into { 2: [7] }.
      (shown[screenIndex] ??= []).push(id);
    },
  },
});

export const { setFeatureAnnouncementsIdsByScreenIndex } = feedSlice.actions;

export default feedSlice.reducer;
