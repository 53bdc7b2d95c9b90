import { requestCameraPermissionsAsync } from 'expo-image-picker';

/** iOS opens the camera only for an app that has asked before. */
export const askForCamera = async () => {
  await requestCameraPermissionsAsync();
};
