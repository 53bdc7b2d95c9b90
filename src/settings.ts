import Constants from 'expo-constants';
import type { Settings } from '../app.config';

/** Every build-time setting; `app.config.ts` says where each comes from. */
export const settings = Constants.expoConfig?.extra?.settings as Settings;
