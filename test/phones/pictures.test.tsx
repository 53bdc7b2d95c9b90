import { launchCameraAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
import { Platform } from 'react-native';
import { pickPictures } from '@/platform/pictures';

jest.mock('expo-image-picker', () => ({ requestCameraPermissionsAsync: jest.fn(), launchCameraAsync: jest.fn() }));

test('people who take a photo are asked for camera access once', async () => {
  let questions = 0;
  const ask = () => void (questions += 1);
  jest.mocked<() => unknown>(requestCameraPermissionsAsync).mockImplementation(ask);
  jest.mocked<() => unknown>(launchCameraAsync).mockImplementation(async () => {
    // Like real phones: Android asks for permission itself, iOS opens the camera only if the app has asked.
    if (Platform.OS === 'android') ask();
    return { assets: questions ? [{ uri: 'file:///1.jpg' }] : null };
  });
  expect([await pickPictures('camera', 1), questions]).toEqual([['file:///1.jpg'], 1]);
});
