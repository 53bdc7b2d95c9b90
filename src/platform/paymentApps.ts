import { requireOptionalNativeModule } from 'expo';
import { Linking, Platform } from 'react-native';
import { openAddress } from './openAddress';

type LauncherModule = { launchTelcell(invoiceId: string): Promise<void> };

/** Whether payment apps open a link once people have paid. On Android any return to the app counts. */
export const returnsByLink = Platform.OS !== 'android';

export const canOpenPaymentApp = (link: string) => Linking.canOpenURL(link);

/** Runs the action of a "Pay" button. A browser opens a window for the payment app first. */
export const withPaymentWindow = <Result>(act: () => Promise<Result>) => act();

export const openPaymentApp = openAddress;

/** Android's way to open Telcell on an invoice; elsewhere a link does that. */
export const launchTelcell =
  Platform.OS === 'android'
    ? async (invoiceId: string) => {
        const launcher = requireOptionalNativeModule<LauncherModule>('TelcellLauncher');
        if (!launcher) throw new Error('This build has no Telcell launcher');
        await launcher.launchTelcell(invoiceId);
      }
    : undefined;
