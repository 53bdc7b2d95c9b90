// Builds the app for the browser and serves it together with a local marketplace.
//   npm run web -- [--port 8123] [--out dist-web] [--no-build]
import { existsSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { parseArgs } from 'node:util';
import { browserBuild, checkPort, exportApp, giveUp, installPackages, root, start, tool } from './tools.mjs';

const { values } = parseArgs({
  options: {
    port: { type: 'string', default: process.env.PORT || '8123' },
    out: { type: 'string', default: process.env.OUT || 'dist-web' },
    'no-build': { type: 'boolean' },
  },
});
/**
 * A relative folder counts from the project's root, not from the current directory.
 */
const siteDir = resolve(root, values.out);

installPackages();
// Checked before the build, so that a taken port ends the command early.
await checkPort(values.port, '--port');
// Without an index.html in the folder, it builds despite --no-build.
if (!values['no-build'] || !existsSync(join(siteDir, 'index.html'))) {
  const build = start(tool('expo'), exportApp(['web'], siteDir), { env: browserBuild });
  const code = await new Promise((done) => build.on('close', done));
  if (code !== 0) giveUp('The browser build failed; see above.');
}
/**
 * One server gives both site and API, as the build calls /api/ at the address it came from.
 */
const marketplace = start(tool('tsx'), ['marketplace/main.ts'], { env: { PORT: values.port, SITE_DIR: siteDir } });
marketplace.on('close', (code) => process.exit(code ?? 1));
