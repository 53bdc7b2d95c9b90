import { Linking } from 'react-native';

/** Opens this app's page in the system settings, where people give it what they refused before. */
export const openAppSettings = () =>
  Linking.openSettings().catch((error) => console.error('Opening the system settings failed:', error));
