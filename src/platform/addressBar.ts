import type { NavigationContainerRef, NavigationState, ParamListBase } from '@react-navigation/native';

type AddressBar = {
  /** The path that the app was opened with. */
  getPath: () => string;
  /** Shows the current screen's path and handles the browser's Back, until the returned function is called. */
  follow: (container: NavigationContainerRef<ParamListBase>, getPath: (state: NavigationState) => string) => () => void;
};

/** Only browsers have one: on phones, React Navigation handles the link that starts the app, and the back button. */
export const addressBar: AddressBar | undefined = undefined;
