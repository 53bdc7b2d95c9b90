import { hideAsync, preventAutoHideAsync, setOptions } from 'expo-splash-screen';

/** Keeps the phone's own launch screen in front until the app has something to show. */
export function keepLaunchScreen() {
  setOptions({ fade: true });
  preventAutoHideAsync().catch((error) => console.error('Keeping the launch screen failed:', error));
}

export const hideLaunchScreen = () => {
  hideAsync().catch((error) => console.error('Hiding the launch screen failed:', error));
};
