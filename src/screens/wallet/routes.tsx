import { lazy } from 'react';
import { createStack } from '@/frames/createStack';
import type { RouteList } from '@/routing/routeList';

type InnerRoutes = {
  UserWalletScreen: undefined;
  UserPaymentsScreen: undefined;
  UserWalletLogScreen: undefined;
};

type WalletRoutes = InnerRoutes & {
  WalletTabScreen: undefined;
  TelcellPaymentScreen: { walletNum: string };
  EasypayPaymentScreen: { walletNum: string };
  IDramPaymentScreen: undefined;
};

declare module '@/routing/routeParams' {
  interface RouteParams extends WalletRoutes {}
}

const innerRoutes: RouteList<InnerRoutes> = {
  UserWalletScreen: { component: lazy(() => import('./top-up/UserWalletScreen')), title: 'wallet' },
  UserPaymentsScreen: { component: lazy(() => import('./payments/UserPaymentsScreen')), title: 'payments' },
  UserWalletLogScreen: { component: lazy(() => import('./operations/UserWalletLogScreen')), title: 'operations' },
};

/** The wallet as a stack of its own, which the account's menu opens. */
const WalletTabNavigation = createStack(innerRoutes, { showBack: true });

export const walletRoutes: RouteList<WalletRoutes> = {
  WalletTabScreen: { component: WalletTabNavigation, title: 'wallet' },
  TelcellPaymentScreen: { component: lazy(() => import('./providers/TelcellPaymentScreen')), title: 'Telcell' },
  EasypayPaymentScreen: { component: lazy(() => import('./providers/EasypayPaymentScreen')), title: 'EasyPay' },
  IDramPaymentScreen: { component: lazy(() => import('./providers/IDramPaymentScreen')), title: 'Idram' },
  ...innerRoutes,
};
