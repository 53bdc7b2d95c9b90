import { lazyScreen } from '@/frames/lazyScreen';
import type { ListBoxScreenParams } from '@/frames/listBox/ListBoxScreen';
import { navigationTitle } from '@/routing/navigationTitle';
import type { RouteList } from '@/routing/routeList';
import type { Titled } from '@/routing/routeParams';

type ListBoxParams = ListBoxScreenParams & Titled;

type PickerRoutes = { ListBoxScreen: ListBoxParams };

type AppRoutes = {
  ReviewStatusScreen: ListBoxParams;
  ForceUpdateScreen: undefined;
  TechnicalWorksScreen: undefined;
};

declare module '@/routing/routeParams' {
  interface RouteParams extends PickerRoutes, AppRoutes {}
}

/** The screen for choosing from a long list. Every stack whose forms open it includes it. */
export const pickerRoutes: RouteList<PickerRoutes> = {
  ListBoxScreen: { component: lazyScreen(() => import('@/frames/listBox/ListBoxScreen')), title: navigationTitle() },
};

/** The app's own screens over the tabs. */
export const appRoutes: RouteList<AppRoutes> = {
  ReviewStatusScreen: pickerRoutes.ListBoxScreen,
  ForceUpdateScreen: { component: lazyScreen(() => import('./status/ForceUpdateScreen')), opening: 'bottom' },
  TechnicalWorksScreen: { component: lazyScreen(() => import('./status/TechnicalWorksScreen')), opening: 'bottom' },
};
