import { browserKits } from './browserKits';

export const requestPushToken = async (): Promise<string | undefined> => browserKits().push?.requestToken?.();
