import { getApps } from '@react-native-firebase/app';
import {
  AuthorizationStatus,
  getMessaging,
  getToken,
  registerDeviceForRemoteMessages,
  requestPermission,
} from '@react-native-firebase/messaging';
import { PermissionsAndroid, Platform } from 'react-native';

/** Asks for permission to show push messages; the device's token where it was given, else nothing. */
export async function requestPushToken(): Promise<string | undefined> {
  // A build without Firebase keys has no Firebase app, and so no push messages.
  if (!getApps().length) return undefined;
  const messaging = getMessaging();
  const status = await requestPermission(messaging);
  if (Platform.OS === 'android') {
    await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.POST_NOTIFICATIONS);
  }
  if (status !== AuthorizationStatus.AUTHORIZED && status !== AuthorizationStatus.PROVISIONAL) return undefined;
  await registerDeviceForRemoteMessages(messaging);
  return getToken(messaging);
}
