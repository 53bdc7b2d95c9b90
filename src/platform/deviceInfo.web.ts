import Constants from 'expo-constants';

/** The app's version name. */
export const appVersion = Constants.expoConfig?.version ?? '';

export const isXiaomi = false;

/** A browser tells it in its user agent alone. */
export const getDeviceName = async () => '::';

export const getUserAgent = async () => navigator.userAgent;
