// Starts the app for development, with a marketplace of its own. Changed files show at once.
//   npm start
import { checkPort, installPackages, start, tool } from './tools.mjs';

const port = process.env.PORT || '8081';
const marketplacePort = process.env.MARKETPLACE_PORT || '8124';
/** Set HOST to this machine's address in the network to open the app on a phone. */
const host = process.env.HOST || '127.0.0.1';
const marketplaceUrl = `http://${host}:${marketplacePort}`;
const apiUrl = process.env.TMP_API_URL || `${marketplaceUrl}/api/`;
const appUrl = `http://localhost:${port}`;

installPackages();
await checkPort(port, 'PORT');
await checkPort(marketplacePort, 'MARKETPLACE_PORT');

const marketplace = start(tool('tsx'), ['marketplace/main.ts'], {
  env: { PORT: marketplacePort, HOST: process.env.HOST ? '0.0.0.0' : host },
});
const app = start(tool('expo'), ['start', '--port', port], {
  env: {
    TMP_API_URL: apiUrl,
    KELVO_MAP_TILES_URL: process.env.KELVO_MAP_TILES_URL || `${marketplaceUrl}/tiles/{z}/{x}/{y}.png`,
    EXPO_OFFLINE: '1',
    // Without a QR code: it would open Expo Go, which lacks the app's native modules.
    EXPO_NO_QR_CODE: '1',
  },
});
// Stops when either of the two ends, as neither is useful alone.
for (const child of [marketplace, app]) child.on('close', (code) => process.exit(code ?? 1));

/** Requests the page and its script once, so that they are built before people open the app. */
async function prepareFirstPage() {
  /** Undefined while Metro is starting, and when a request takes too long. */
  const read = (url) =>
    fetch(url)
      .then((reply) => reply.text())
      .catch(() => undefined);
  for (;;) {
    const script = (await read(appUrl))?.match(/<script src="([^"]+)"/)?.[1];
    if (script && (await read(new URL(script.replaceAll('&amp;', '&'), appUrl))) !== undefined) return;
    await new Promise((resolve) => setTimeout(resolve, 500));
  }
}

/** The command that builds and starts the app on a phone, with the settings that aren't the default. */
function getRunCommand(system) {
  const isKnown = apiUrl === 'http://127.0.0.1:8124/api/' && !process.env.KELVO_SITE_ORIGIN;
  return `${isKnown ? '' : `TMP_API_URL=${apiUrl} `}npx expo run:${system}${port === '8081' ? '' : ` --port ${port}`}`;
}

const api = new URL(apiUrl, appUrl);
const isOnlyHere = ['127.0.0.1', 'localhost'].includes(api.hostname);

await prepareFirstPage();
console.log(`
Kelvo runs. Open ${appUrl} in a browser.
  Android emulator or phone by cable   ${getRunCommand('android')}${isOnlyHere ? `, then adb reverse tcp:${api.port} tcp:${api.port}` : ''}
  iOS simulator                        ${getRunCommand('ios')}
  Phone in the same network            ${isOnlyHere ? "start this with HOST=<this machine's address>" : 'the same, with --device'}
Ctrl+C ends it.
`);
