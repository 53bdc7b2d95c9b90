/*
 * Reads the app's version and what the phone tells about itself, with a fallback wherever Expo has
 * no value.
 */
import { nativeApplicationVersion } from 'expo-application';
import Constants from 'expo-constants';
import { brand, deviceName, modelId, modelName } from 'expo-device';

export const appVersion = nativeApplicationVersion ?? Constants.expoConfig?.version ?? '';

export const isXiaomi = brand?.toLowerCase() === 'xiaomi';

/**
 * The separator stays when a part is unknown: a device called `Phone` without a model gives
 * `Phone::`.
 */
export const getDeviceName = async () => [deviceName, modelId ?? modelName].map((name) => name ?? '').join('::');

export const getUserAgent = async () => (await Constants.getWebViewUserAgentAsync()) ?? '';
