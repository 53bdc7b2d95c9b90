/*
 * Lists the screens of posting and editing an ad, with the parameters, title and key of each. The
 * lists are split in two, as the choice of a category stands apart from the steps that follow it.
 * Both parameter types are merged into the app's RouteParams, and each list is typed by its own,
 * so a screen's name and parameters have to be changed in the type and in the list together.
 * Components are imported through lazyScreen.
 */
import type { CategoryKind } from '@/api/endpoints/AppInitData';
import type { ItemAddInfo } from '@/api/endpoints/ItemAddInfo';
import type { Id } from '@/api/replies';
import { lazyScreen } from '@/frames/lazyScreen';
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
  /**
   * Can be opened without any parameters, unlike the screens below.
   */
  ItemAddCategoryScreen: ({ categoryId?: Id } & Titled) | undefined;
};

type ItemEditRoutes = {
  ItemAddVerifyCompanyScreen: PostingGateParams & Titled;
  ItemAddPayScreen: PostingGateParams & { suggestedCategorySubId?: Id };
  ItemAddScreen: ItemAddRouteParams;
  ItemSelectTypeScreen: KindChoiceParams & { subTypes?: CategoryKind[] };
  /** Nothing reads `isFromPaidScreen` yet. */
  ItemSelectSubTypeScreen: KindChoiceParams & { isFromPaidScreen?: boolean };
  /**
   * The definition is required here, as part of the parameters, along with the posting step.
   */
  ItemAddTypeScreen: PostingStep & { data: ItemAddInfo };
  ItemAddConfirmationScreen: ItemAddConfirmationParams;
  ItemAddPreviewScreen: ItemAddPreviewParams;
  ComboScreen: ComboScreenParams;
  CarCompatSelectorScreen: CarCompatSelectorParams & Titled;
};

/**
 * Adds these screens to the interface that the routing module declares, so that code typed by
 * RouteParams knows their names and parameters without importing this module.
 */
declare module '@/routing/routeParams' {
  interface RouteParams extends PostingRoutes, ItemEditRoutes {}
}

export const postingRoutes: RouteList<PostingRoutes> = {
  ItemAddCategoryScreen: {
    component: lazyScreen(() => import('./walk/ItemAddCategoryScreen')),
    title: navigationTitle('add_item'),
    // Gives each category a key of its own: category 80 has ItemAddCategoryScreen80.
    key: ({ categoryId }) => `ItemAddCategoryScreen${categoryId}`,
  },
};

/** The steps of posting and editing an ad, which run in the posting and in the account tab. */
export const itemEditRoutes: RouteList<ItemEditRoutes> = {
  ItemAddVerifyCompanyScreen: {
    component: lazyScreen(() => import('./gates/ItemAddVerifyCompanyScreen')),
    title: 'company_verification',
  },
  ItemAddPayScreen: { component: lazyScreen(() => import('./gates/ItemAddPayScreen')), title: 'paid_placement' },
  ItemAddScreen: {
    component: lazyScreen(() => import('./form/ItemAddScreen')),
    background: 'bgSecondary',
    // A function, so that the text is looked up when the title is needed and not when this module
    // loads. It also tells editing from posting.
    title: ({ editId }) => i18n.t(editId ? 'edit' : 'place_ad'),
    // Tells ads in one category apart by the edited ad's id or else by pp: editing ad 12 in
    // category 80 gives ItemAddScreen80_12. Without either, ads in the same category share a key.
    key: ({ categoryId, editId, data }) => `ItemAddScreen${categoryId}_${editId ?? data?.pp}`,
    isForm: true,
  },
  ItemSelectTypeScreen: {
    component: lazyScreen(() => import('./walk/ItemSelectTypeScreen')),
    background: 'bgSecondary',
    title: 'ad_type',
    key: ({ categoryId }) => `ItemSelectTypeScreen${categoryId}`,
  },
  ItemSelectSubTypeScreen: {
    component: lazyScreen(() => import('./walk/ItemSelectSubTypeScreen')),
    background: 'bgSecondary',
    title: 'ad_type',
    // The ad type goes first, so that two types within one category have different keys; the
    // category serves only if no type is set.
    key: ({ categoryId, adType }) => `ItemSelectSubTypeScreen${adType ?? categoryId}`,
  },
  ItemAddTypeScreen: {
    component: lazyScreen(() => import('./walk/ItemAddTypeScreen')),
    background: 'bgSecondary',
    title: 'ad_type',
    key: ({ categoryId }) => `ItemAddTypeScreen${categoryId}`,
  },
  ItemAddConfirmationScreen: {
    component: lazyScreen(() => import('./ending/ItemAddConfirmationScreen')),
    title: 'item_added',
    swipe: false,
    // A refused ad doesn't count as confirming the form, although the same screen is shown for it.
    confirmsForm: ({ isRefused }) => !isRefused,
  },
  ItemAddPreviewScreen: { component: lazyScreen(() => import('./ending/ItemAddPreviewScreen')), title: 'preview' },
  ComboScreen: { component: lazyScreen(() => import('./combo/ComboScreen')) },
  CarCompatSelectorScreen: {
    component: lazyScreen(() => import('./form/vehicle/CarCompatSelectorScreen')),
    title: navigationTitle('make'),
  },
};
