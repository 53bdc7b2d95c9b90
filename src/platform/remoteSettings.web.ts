/*
 * Looks a setting up in the browser kit, "" if it is missing.
 */
import { browserKits } from './browserKits';
import type { RemoteSettingKey } from './remoteSettings';

export const fetchRemoteSetting = async (key: RemoteSettingKey): Promise<string> =>
  browserKits().remoteSettings?.[key] ?? '';
