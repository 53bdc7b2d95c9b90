import type { ItemCardData } from '@/api/endpoints/ItemCardData';
import type { Id } from '@/api/replies';
import { lazyScreen } from '@/frames/lazyScreen';
import { navigationTitle } from '@/routing/navigationTitle';
import type { RouteList } from '@/routing/routeList';
import type { Titled } from '@/routing/routeParams';
import type { AddressSelectorParams } from './places/AddressSelectorParams';
import type { MapParams } from './maps/getShownPlace';
import ItemViewScreen from './view/ItemViewScreen';
import type { LocationSelectorParams } from './places/LocationSelectorParams';

type ItemParams = {
  /** The ad as the previous screen knows it. */
  item?: ItemCardData;
  /** For callers that know only the ad's id. */
  id?: Id;
  categoryId?: Id;
  /** The text that was searched for. */
  searchKeyword?: string;
  /** The owner's preview of an edited ad. */
  isPreviewMode?: boolean;
  noRelatedInfo?: boolean;
  noUserInfo?: boolean;
  hideContactInfo?: boolean;
  isFromMessageTab?: boolean;
  /** Keeps the ad out of the recently viewed ones. Nothing sets it yet. */
  saveNoRecent?: boolean;
};

type OverlayRoutes = {
  ItemViewScreen: ItemParams;
  ReportItemScreen: { itemId: Id };
  /** Ads of one town may show the same place: `adId` tells their maps apart. */
  MapViewScreen: MapParams & { navigationBarTitle?: string; adId?: Id };
  StoryViewScreen: { id: Id } & Titled;
  YouTubeViewScreen: { videoId: string };
  ItemPreviewScreen: ItemParams;
};

type LocationRoutes = {
  LocationSelectorScreen: LocationSelectorParams;
  AddressSelectorScreen: AddressSelectorParams & Titled;
};

declare module '@/routing/routeParams' {
  interface RouteParams extends OverlayRoutes, LocationRoutes {}
}

/** Not lazy, so that an ad opens in the same frame as the press. Inline requires still run its code only then. */
const ItemViewRoute = () => <ItemViewScreen />;

/** The screens about one ad, which cover the tabs. */
export const adRoutes: RouteList<OverlayRoutes> = {
  ItemViewScreen: { component: ItemViewRoute, key: ({ item, id }) => `item_${item?.id ?? id}` },
  ReportItemScreen: {
    component: lazyScreen(() => import('./view/ReportItemScreen')),
    title: 'report_ad',
    key: ({ itemId }) => `ReportItemScreen${itemId}`,
  },
  MapViewScreen: {
    component: lazyScreen(() => import('./maps/MapViewScreen')),
    key: (place) => JSON.stringify(place),
  },
  StoryViewScreen: { component: lazyScreen(() => import('./stories/StoryViewScreen')), opening: 'bottom' },
  YouTubeViewScreen: { component: lazyScreen(() => import('./view/YouTubeViewScreen')) },
  ItemPreviewScreen: { component: ItemViewRoute, title: ({ item }) => item?.title, opening: 'bottom', swipe: false },
};

/** Choosing a place, in every stack with a form that asks for one. */
export const locationRoutes: RouteList<LocationRoutes> = {
  LocationSelectorScreen: { component: lazyScreen(() => import('./places/LocationSelectorScreen')), title: 'location' },
  AddressSelectorScreen: {
    component: lazyScreen(() => import('./places/AddressSelectorScreen')),
    title: navigationTitle(),
  },
};
