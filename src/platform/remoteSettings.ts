import { getApps } from '@react-native-firebase/app';
import { fetchAndActivate, getRemoteConfig, getValue } from '@react-native-firebase/remote-config';

export type RemoteSettingKey =
  'LAUNCHER_ICON' | 'IOS_APP_LINK' | 'ANDROID_APP_LINK' | `${'LATEST' | 'MINIMUM'}_BUILD_NUMBER_${'ANDROID' | 'IOS'}`;

/** Reloads the remote settings and returns one as text, "" if it isn't set. Throws if they can't be loaded. */
export async function fetchRemoteSetting(key: RemoteSettingKey): Promise<string> {
  // A build without Firebase keys has no Firebase app, and so no remote settings.
  if (!getApps().length) return '';
  const config = getRemoteConfig();
  await fetchAndActivate(config);
  return getValue(config, key).asString();
}
