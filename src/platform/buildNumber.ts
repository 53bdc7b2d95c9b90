import { nativeBuildVersion } from 'expo-application';

/** The number by which the store tells this build from newer ones; NaN where there is none. */
export const getBuildNumber = () => parseInt(nativeBuildVersion ?? '', 10);
