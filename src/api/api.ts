import { createApi, fakeBaseQuery } from '@reduxjs/toolkit/query/react';

export const apiTags = [
  'AppInit',
  'UserData',
  'UserInfo',
  'InactiveItems',
  'ReviewCounters',
  'Reviews',
  'Saves',
  'Blocked',
  'Messages',
  'AccountMenu',
  'WalletInfo',
] as const;

export type ApiTag = (typeof apiTags)[number];

/** The one cache of server replies; each service adds its endpoints. */
export const api = createApi({ baseQuery: fakeBaseQuery(), tagTypes: apiTags, endpoints: () => ({}) });
