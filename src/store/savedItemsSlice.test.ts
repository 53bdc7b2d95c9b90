/*
 * Checks the saved items reducer by replaying actions from its initial state, mostly with ads,
 * which share their toggle and note helpers with searches and users.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import reducer, {
  removeAllSavedAds,
  setNoteSavedAd,
  setSavedAdsFromServer,
  toggleSavedAd,
  type SavedItemsState,
} from './savedItemsSlice';

/**
 * The explicit `undefined` matters: without it, `reduce` would take the first action for the
 * state.
 */
const after = (...actions: UnknownAction[]) =>
  actions.reduce<SavedItemsState | undefined>(reducer, undefined) as SavedItemsState;

test('a number and its text are the same saved ad', () => {
  const { ads, adIds } = after(toggleSavedAd({ id: 15 }), toggleSavedAd({ id: 7 }), toggleSavedAd({ id: '15' }));
  expect(adIds).toEqual(['7']);
  expect(Object.keys(ads)).toEqual(['7']);
});

test('the newest saved ad comes first, and none of 150 is dropped', () => {
  const { ads, adIds } = after(...Array.from({ length: 150 }, (_, id) => toggleSavedAd({ id, num_new: 4 })));
  expect([adIds.length, adIds[0], adIds.at(-1)]).toEqual([150, '149', '0']);
  expect(Object.keys(ads)).toHaveLength(150);
  // The count of 4 that came with the ad has become 0, and the missing note null.
  expect(ads[149]).toEqual({ id: 149, user_note: null, num_new: 0 });
});

test('a list that was cleared stays known as cleared until something is saved again', () => {
  // The empty server list comes last to show that it doesn't lift the mark; only the toggle below
  // does.
  const cleared = [
    toggleSavedAd({ id: 1 }),
    removeAllSavedAds(),
    setSavedAdsFromServer({ ads: { ids: [], items: {} } }),
  ];
  expect(after(...cleared)).toMatchObject({ ads: {}, adIds: [], adsCleared: true });
  expect(after(...cleared, toggleSavedAd({ id: 2 })).adsCleared).toBe(false);
});

test('a note for an ad that is no longer saved is dropped', () => {
  expect(after(setNoteSavedAd({ id: 1, user_note: 'Ask about the price' })).ads).toEqual({});
});
