import { createNavigationContainerRef, type ParamListBase } from '@react-navigation/native';

/** Opens routes from where no screen's own navigation is at hand. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

/** True from the container's ready event until the navigation root unmounts. */
export const isReadyRef = { current: false };
