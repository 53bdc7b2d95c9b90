import { Appearance } from 'react-native';

const looks = ['unspecified', 'light', 'dark'] as const;

/**
 * Puts the system's own dialogs in the look that the person chose; 0 leaves it to the phone. As long as it is one of the
 * others, the app doesn't hear how the phone looks.
 */
export const setSystemLook = (choice: 0 | 1 | 2) => Appearance.setColorScheme(looks[choice]);
