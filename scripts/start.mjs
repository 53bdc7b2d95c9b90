// Starts the app for development, with a marketplace of its own. Changed files show at once.
//   npm start
import { checkPort, installPackages, start, tool } from './tools.mjs';

const port = process.env.PORT || '8081';
const marketplacePort = process.env.MARKETPLACE_PORT || '8124';
/** A phone in the same network reaches this machine by its address there. */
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
    // It would open the app in Expo Go, which lacks its native modules.
    EXPO_NO_QR_CODE: '1',
  },
});
// Neither is of use without the other.
for (const child of [marketplace, app]) child.on('close', (code) => process.exit(code ?? 1));

/** The first page is put together when it is first asked for: ask now, so that nobody waits in front of a blank one. */
async function prepareFirstPage() {
  /** Nothing while the bundler is starting, and when it takes longer than Node waits for an answer. */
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

/** The command that compiles the app for phones and starts it, with what it wouldn't know. */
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
