/*
 * Keeps the screen upright until `unlockOrientation` lifts the lock again.
 */
import { lockAsync, OrientationLock, unlockAsync } from 'expo-screen-orientation';

export const lockToPortrait = () => lockAsync(OrientationLock.PORTRAIT_UP);
export const unlockOrientation = () => unlockAsync();
