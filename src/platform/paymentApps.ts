import { requireOptionalNativeModule } from 'expo';
import { Linking, Platform } from 'react-native';
import { openAddress } from './openAddress';

type LauncherModule = { launchTelcell(invoiceId: string): Promise<void> };

/** Whether people who have paid come back by a link that says so. On Android any way back counts. */
export const returnsByLink = Platform.OS !== 'android';

export const canOpenPaymentApp = (link: string) => Linking.canOpenURL(link);

/** Does what a press for a payment app leads to. A browser needs a window for that app from the start. */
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
