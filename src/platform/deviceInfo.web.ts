import Constants from 'expo-constants';

export const appVersion = Constants.expoConfig?.version ?? '';

export const isXiaomi = false;

/** The device's name and model, both empty: browsers only tell them in the user agent. */
export const getDeviceName = async () => '::';

export const getUserAgent = async () => navigator.userAgent;
