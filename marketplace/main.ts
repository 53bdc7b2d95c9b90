import { startMarketplace } from './server';

const { PORT = '8124', HOST, SITE_DIR } = process.env;
const starting = startMarketplace({ port: Number(PORT), host: HOST, siteDir: SITE_DIR });
starting.then(({ url }) => console.log(`The local marketplace listens at ${url}`));
