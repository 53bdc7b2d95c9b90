/*
 * Ties each route of the user's ads to its ad type, its `status`, the endpoint that loads it and
 * the action that stores a reply. `useOwnAds` takes one entry and builds the store key from
 * `status`: 'draft' gives `draftData`. `satisfies` makes a missing route a type error, while `as
 * const` keeps the literal values.
 */
import { myItemsApi } from '@/api/endpoints/myItems';
import { AdTypeEnum, type MyAdsTabsEnum } from '@/common/enums';
import {
  setActiveItemsData,
  setDraftItemsData,
  setInactiveItemsData,
  setPendingItemsData,
  setRejectedItemsData,
} from '@/store/myItemsListSlice';

const { getActiveItems, getInactiveItems, getDraftItems, getPendingItems, getRejectedItems } = myItemsApi.endpoints;

/** The settings of each list of the user's ads, by route. */
export const ownAdLists = {
  MyActiveItemsScreen: {
    mode: AdTypeEnum.ACTIVE,
    status: 'active',
    endpoint: getActiveItems,
    setData: setActiveItemsData,
  },
  MyInactiveItemsScreen: {
    mode: AdTypeEnum.INACTIVE,
    status: 'inactive',
    endpoint: getInactiveItems,
    setData: setInactiveItemsData,
  },
  MyDraftItemsScreen: {
    mode: AdTypeEnum.DRAFT,
    status: 'draft',
    endpoint: getDraftItems,
    setData: setDraftItemsData,
  },
  MyPendingItemsScreen: {
    mode: AdTypeEnum.PENDING,
    status: 'pending',
    endpoint: getPendingItems,
    setData: setPendingItemsData,
  },
  MyRejectedItemsScreen: {
    mode: AdTypeEnum.REJECTED,
    status: 'rejected',
    endpoint: getRejectedItems,
    setData: setRejectedItemsData,
  },
} as const satisfies Record<MyAdsTabsEnum, object>;

/**
 * The union of the entries above; since `status` stays a literal, `${status}Data` can be checked
 * as a key.
 */
export type OwnAdList = (typeof ownAdLists)[MyAdsTabsEnum];
