import { getApps } from '@react-native-firebase/app';
import {
  AuthorizationStatus,
  type FirebaseMessagingTypes,
  getInitialNotification,
  getMessaging,
  getToken,
  hasPermission,
  onMessage,
  onNotificationOpenedApp,
  registerDeviceForRemoteMessages,
  requestPermission,
} from '@react-native-firebase/messaging';
import { PermissionsAndroid, Platform } from 'react-native';

export type PushMessage = Pick<FirebaseMessagingTypes.RemoteMessage, 'data' | 'contentAvailable' | 'notification'>;

// A build without Firebase keys has no Firebase app, and so no push messages.
const hasFirebase = () => getApps().length > 0;

/** Asks for permission to show push messages. Returns the device's token if people allow them. */
export async function requestPushToken(): Promise<string | undefined> {
  if (!hasFirebase()) return undefined;
  const messaging = getMessaging();
  const status = await requestPermission(messaging);
  if (Platform.OS === 'android') {
    await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.POST_NOTIFICATIONS);
  }
  if (status !== AuthorizationStatus.AUTHORIZED && status !== AuthorizationStatus.PROVISIONAL) return undefined;
  await registerDeviceForRemoteMessages(messaging);
  return getToken(messaging);
}

/** Returns the token without asking, if people have already allowed push messages. */
export const getPushToken = async (): Promise<string | undefined> =>
  hasFirebase() && (await getPushPermission()) === 'given' ? getToken(getMessaging()) : undefined;

export type PushPermission = 'given' | 'refused' | 'notAsked';

/** Without Firebase it is "given", since there is nothing that people could allow. */
export async function getPushPermission(): Promise<PushPermission> {
  if (!hasFirebase()) return 'given';
  const status = await hasPermission(getMessaging());
  if (status === AuthorizationStatus.AUTHORIZED || status === AuthorizationStatus.PROVISIONAL) return 'given';
  return status === AuthorizationStatus.NOT_DETERMINED ? 'notAsked' : 'refused';
}

/** The message whose tap started the app. */
export const getLaunchPush = async (): Promise<PushMessage | null> =>
  hasFirebase() ? getInitialNotification(getMessaging()) : null;

/** Messages that are tapped while the app is in the background. */
export const addPushTapListener = (listener: (message: PushMessage) => void): (() => void) =>
  hasFirebase() ? onNotificationOpenedApp(getMessaging(), listener) : () => {};

/** Messages that arrive while the app is in front. */
export const addPushListener = (listener: (message: PushMessage) => void): (() => void) =>
  hasFirebase() ? onMessage(getMessaging(), listener) : () => {};
