import { Appearance } from 'react-native';

const looks = ['unspecified', 'light', 'dark'] as const;

/**
 * Sets light or dark for the system's own dialogs; 0 follows the phone. With 1 or 2, the app isn't told when the
 * phone's own setting changes.
 */
export const setSystemLook = (choice: 0 | 1 | 2) => Appearance.setColorScheme(looks[choice]);
