import { Platform } from 'react-native';
import { openAddress } from './openAddress';
import { fetchRemoteSetting } from './remoteSettings';

/** Opens the app's page in the store, where the remote settings name one. */
export async function openUpdatePage() {
  try {
    const address = await fetchRemoteSetting(Platform.OS === 'ios' ? 'IOS_APP_LINK' : 'ANDROID_APP_LINK');
    // No `canOpenURL` before it: phones answer "no" for schemes that the app hasn't declared.
    if (address) await openAddress(address);
  } catch (error) {
    console.error('Opening the store failed:', error);
  }
}
