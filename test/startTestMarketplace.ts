import { settings } from '@/settings';
import { startMarketplace } from '../marketplace/server';

/** The marketplace that the app under test talks to. */
export const startTestMarketplace = () => startMarketplace({ port: Number(new URL(settings.apiUrl).port) });
