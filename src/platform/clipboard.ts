import { setStringAsync } from 'expo-clipboard';

/** False where the phone or browser doesn't allow it. */
export const copyText = (text: string) => setStringAsync(text).catch(() => false);
