import { TitledPage } from '@/frames/TitledPage';
import type { RouteList } from '@/routing/routeList';

export type WalletRoutes = {
  WalletTabScreen: undefined;
  TelcellPaymentScreen: { walletNum: string };
  EasypayPaymentScreen: { walletNum: string };
  IDramPaymentScreen: undefined;
  UserWalletScreen: undefined;
  UserPaymentsScreen: undefined;
  UserWalletLogScreen: undefined;
};

declare module '@/routing/routeParams' {
  interface RouteParams extends WalletRoutes {}
}

export const walletRoutes: RouteList<WalletRoutes> = {
  WalletTabScreen: { component: TitledPage, title: 'wallet' },
  TelcellPaymentScreen: { component: TitledPage, title: 'Telcell' },
  EasypayPaymentScreen: { component: TitledPage, title: 'EasyPay' },
  IDramPaymentScreen: { component: TitledPage, title: 'Idram' },
  UserWalletScreen: { component: TitledPage, title: 'wallet' },
  UserPaymentsScreen: { component: TitledPage, title: 'payments' },
  UserWalletLogScreen: { component: TitledPage, title: 'operations' },
};
