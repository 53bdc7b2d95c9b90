/*
 * Starts the marketplace with settings from the environment and prints its address.
 */
import { startMarketplace } from './server';

const { env } = process;
const starting = startMarketplace({ port: Number(env.PORT ?? 8124), host: env.HOST, siteDir: env.SITE_DIR });
starting.then(({ url }) => console.log(`The local marketplace listens at ${url}`));
