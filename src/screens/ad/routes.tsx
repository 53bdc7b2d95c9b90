import { lazy } from 'react';
import { TitledPage } from '@/frames/TitledPage';
import { navigationTitle } from '@/routing/navigationTitle';
import type { RouteList } from '@/routing/routeList';
import type { Id, Titled } from '@/routing/routeParams';

type ItemParams = {
  /** The ad as the opener has it. */
  item?: { id: Id; title?: string };
  id?: Id;
  categoryId?: Id;
  noRelatedInfo?: boolean;
  noUserInfo?: boolean;
  hideContactInfo?: boolean;
  isFromMessageTab?: boolean;
  saveNoRecent?: boolean;
};

type Coordinate = number | string;

type MapParams = {
  coordinates: [Coordinate, Coordinate];
  latitude?: Coordinate | null;
  longitude?: Coordinate | null;
  viewport?: [[Coordinate, Coordinate], [Coordinate, Coordinate]];
  circleRadius?: number | null;
  address?: string;
  navigationBarTitle?: string;
};

type OverlayRoutes = {
  ItemViewScreen: ItemParams;
  ReportItemScreen: { id?: Id; item?: { id: Id } };
  MapViewScreen: MapParams;
  StoryViewScreen: { id: Id } & Titled;
  ItemPreviewScreen: ItemParams;
};

type LocationRoutes = {
  LocationSelectorScreen: object | undefined;
  AddressSelectorScreen: object & Titled;
};

declare module '@/routing/routeParams' {
  interface RouteParams extends OverlayRoutes, LocationRoutes {}
}

/** The screens about one ad, which cover the tabs. */
export const adRoutes: RouteList<OverlayRoutes> = {
  ItemViewScreen: { component: TitledPage, key: ({ item, id }) => `item_${item?.id ?? id}` },
  ReportItemScreen: { component: lazy(() => import('./ReportItemScreen')) },
  MapViewScreen: { component: TitledPage },
  StoryViewScreen: { component: lazy(() => import('./StoryViewScreen')), opening: 'bottom' },
  ItemPreviewScreen: { component: TitledPage, title: ({ item }) => item?.title, opening: 'bottom', swipe: false },
};

/** Choosing a place, in every stack with a form that asks for one. */
export const locationRoutes: RouteList<LocationRoutes> = {
  LocationSelectorScreen: { component: TitledPage, title: 'location' },
  AddressSelectorScreen: { component: TitledPage, title: navigationTitle() },
};
