import { getStringAsync, setStringAsync } from 'expo-clipboard';

/** False where the phone or browser doesn't allow it. */
export const copyText = (text: string) => setStringAsync(text).catch(() => false);

/** Empty where there is none, and where the phone or browser doesn't allow it. */
export const readCopiedText = () => getStringAsync().catch(() => '');
