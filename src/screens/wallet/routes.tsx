/*
 * Registers the wallet's screens and the params that they take. The inner screens appear twice:
 * inside the stack behind `WalletTabScreen`, and directly in `walletRoutes`, so they can be opened
 * either way. Their modules are given as functions that import them, so loading can wait until
 * `lazyScreen` calls these.
 */
import { createStack } from '@/frames/createStack';
import { lazyScreen } from '@/frames/lazyScreen';
import type { RouteList } from '@/routing/routeList';

type InnerRoutes = {
  UserWalletScreen: undefined;
  UserPaymentsScreen: undefined;
  UserWalletLogScreen: undefined;
};

/**
 * The terminal steps need the wallet number, so the two routes that show them require it;
 * `undefined` marks a route without params.
 */
type WalletRoutes = InnerRoutes & {
  WalletTabScreen: undefined;
  TelcellPaymentScreen: { walletNum: string };
  EasypayPaymentScreen: { walletNum: string };
  IDramPaymentScreen: undefined;
};

/**
 * Merges these routes into the app-wide `RouteParams`, which only an interface allows; a type
 * alias can't be reopened.
 */
declare module '@/routing/routeParams' {
  interface RouteParams extends WalletRoutes {}
}

const innerRoutes: RouteList<InnerRoutes> = {
  UserWalletScreen: { component: lazyScreen(() => import('./top-up/UserWalletScreen')), title: 'wallet' },
  UserPaymentsScreen: { component: lazyScreen(() => import('./payments/UserPaymentsScreen')), title: 'payments' },
  UserWalletLogScreen: { component: lazyScreen(() => import('./operations/UserWalletLogScreen')), title: 'operations' },
};

/** The wallet as a stack of its own, which the account's menu opens. */
const WalletTabNavigation = createStack(innerRoutes, { showBack: true });

export const walletRoutes: RouteList<WalletRoutes> = {
  WalletTabScreen: { component: WalletTabNavigation, title: 'wallet' },
  TelcellPaymentScreen: {
    component: lazyScreen(() => import('./providers/TelcellPaymentScreen')),
    background: 'bgSecondary',
    title: 'Telcell',
  },
  EasypayPaymentScreen: {
    component: lazyScreen(() => import('./providers/EasypayPaymentScreen')),
    background: 'bgSecondary',
    title: 'EasyPay',
  },
  IDramPaymentScreen: {
    component: lazyScreen(() => import('./providers/IDramPaymentScreen')),
    background: 'bgSecondary',
    title: 'Idram',
  },
  ...innerRoutes,
};
