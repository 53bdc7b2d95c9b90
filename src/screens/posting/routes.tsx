import { lazy } from 'react';
import type { CategoryKind } from '@/api/endpoints/AppInitData';
import type { ItemAddInfo } from '@/api/endpoints/ItemAddInfo';
import type { Id } from '@/api/replies';
import i18n from '@/i18n/i18n';
import { navigationTitle } from '@/routing/navigationTitle';
import type { RouteList } from '@/routing/routeList';
import type { Titled } from '@/routing/routeParams';
import type {
  CarCompatSelectorParams,
  ComboScreenParams,
  ItemAddConfirmationParams,
  ItemAddPreviewParams,
  ItemAddRouteParams,
  KindChoiceParams,
  PostingGateParams,
} from './ItemAddRouteParams';
import type { PostingStep } from './PostingStep';

type PostingRoutes = {
  ItemAddCategoryScreen: ({ categoryId?: Id; row?: object; route?: object } & Titled) | undefined;
};

type ItemEditRoutes = {
  ItemAddVerifyCompanyScreen: PostingGateParams & Titled;
  ItemAddPayScreen: PostingGateParams & { suggestedCategorySubId?: Id };
  ItemAddScreen: ItemAddRouteParams;
  ItemSelectTypeScreen: KindChoiceParams & { subTypes?: CategoryKind[] };
  /** Nothing reads `isFromPaidScreen` yet. */
  ItemSelectSubTypeScreen: KindChoiceParams & { isFromPaidScreen?: boolean };
  ItemAddTypeScreen: PostingStep & { data: ItemAddInfo };
  ItemAddConfirmationScreen: ItemAddConfirmationParams;
  ItemAddPreviewScreen: ItemAddPreviewParams;
  ComboScreen: ComboScreenParams;
  CarCompatSelectorScreen: CarCompatSelectorParams & Titled;
};

declare module '@/routing/routeParams' {
  interface RouteParams extends PostingRoutes, ItemEditRoutes {}
}

export const postingRoutes: RouteList<PostingRoutes> = {
  ItemAddCategoryScreen: {
    component: lazy(() => import('./walk/ItemAddCategoryScreen')),
    title: navigationTitle('add_item'),
    key: ({ categoryId }) => `ItemAddCategoryScreen${categoryId}`,
  },
};

/** The steps of posting and editing an ad, which run in the posting and in the account tab. */
export const itemEditRoutes: RouteList<ItemEditRoutes> = {
  ItemAddVerifyCompanyScreen: {
    component: lazy(() => import('./gates/ItemAddVerifyCompanyScreen')),
    title: 'company_verification',
  },
  ItemAddPayScreen: { component: lazy(() => import('./gates/ItemAddPayScreen')), title: 'paid_placement' },
  ItemAddScreen: {
    component: lazy(() => import('./form/ItemAddScreen')),
    title: ({ editId }) => i18n.t(editId ? 'edit' : 'place_ad'),
    key: ({ categoryId }) => `ItemAddScreen${categoryId}`,
  },
  ItemSelectTypeScreen: {
    component: lazy(() => import('./walk/ItemSelectTypeScreen')),
    title: 'ad_type',
    key: ({ categoryId }) => `ItemSelectTypeScreen${categoryId}`,
  },
  ItemSelectSubTypeScreen: {
    component: lazy(() => import('./walk/ItemSelectSubTypeScreen')),
    title: 'ad_type',
    key: ({ categoryId, adType }) => `ItemSelectSubTypeScreen${adType ?? categoryId}`,
  },
  ItemAddTypeScreen: {
    component: lazy(() => import('./walk/ItemAddTypeScreen')),
    title: 'ad_type',
    key: ({ categoryId }) => `ItemAddTypeScreen${categoryId}`,
  },
  ItemAddConfirmationScreen: {
    component: lazy(() => import('./ending/ItemAddConfirmationScreen')),
    title: 'item_added',
    swipe: false,
  },
  ItemAddPreviewScreen: { component: lazy(() => import('./ending/ItemAddPreviewScreen')), title: 'preview' },
  ComboScreen: { component: lazy(() => import('./combo/ComboScreen')) },
  CarCompatSelectorScreen: {
    component: lazy(() => import('./form/vehicle/CarCompatSelectorScreen')),
    title: navigationTitle('make'),
  },
};
