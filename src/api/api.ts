import { createApi } from '@reduxjs/toolkit/query/react';
import { baseQuery } from './request';

const apiTags = [
  /** What a new session or language makes outdated: `getAppInit` and many other reads. */
  'AppInit',
  'Homepage',
  'UserData',
  'UserInfo',
  'InactiveItems',
  'ReviewCounters',
  'Reviews',
  'Saves',
  'Blocked',
  'Messages',
  'Conversation',
  'AccountMenu',
  'Business',
  'Contacts',
  'Resume',
  'Sessions',
  'WalletInfo',
  'Bundles',
  /**
   * Every read has this tag. After a change without `touches`, all reads under way are sent again: see
   * `endpointKinds.ts`.
   */
  'Reply',
] as const;

export type ApiTag = (typeof apiTags)[number];

/** The one cache of server replies. Its endpoints are defined in `endpoints/`, one file per topic. */
export const api = createApi({
  baseQuery,
  tagTypes: apiTags,
  // Otherwise, one slow request would hold up every refresh.
  invalidationBehavior: 'immediately',
  endpoints: () => ({}),
});
