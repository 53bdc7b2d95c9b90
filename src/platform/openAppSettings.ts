import { Linking } from 'react-native';

/** Opens this app's page in the system settings, where people can grant permissions that they refused before. */
export const openAppSettings = () =>
  Linking.openSettings().catch((error) => console.error('Opening the system settings failed:', error));
