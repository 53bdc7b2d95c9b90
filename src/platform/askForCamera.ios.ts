import { requestCameraPermissionsAsync } from 'expo-image-picker';

/** iOS only opens the camera after the app has asked for permission. */
export const askForCamera = async () => {
  await requestCameraPermissionsAsync();
};
