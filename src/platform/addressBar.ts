import type { NavigationContainerRef, NavigationState, ParamListBase } from '@react-navigation/native';

type AddressBar = {
  /** What the app was opened with. */
  getPath: () => string;
  /** Shows where the app is and hears the browser's Back, until the returned function is called. */
  follow: (container: NavigationContainerRef<ParamListBase>, getPath: (state: NavigationState) => string) => () => void;
};

/** Only a browser has one: on phones, navigation itself reads the link that starts the app and hears the back button. */
export const addressBar: AddressBar | undefined = undefined;
