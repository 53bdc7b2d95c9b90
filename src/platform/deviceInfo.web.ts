import Constants from 'expo-constants';

/** The app's version name. */
export const appVersion = Constants.expoConfig?.version ?? '';

export const isXiaomi = false;

/** Browsers only name the device in their user agent. */
export const getDeviceName = async () => '::';

export const getUserAgent = async () => navigator.userAgent;
