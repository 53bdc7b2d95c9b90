// What the commands need of the machine. Only Node's own modules here: this runs before anything is installed.
import { spawn, spawnSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';
import { connect } from 'node:net';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** Ends the command with a sentence that says what to do. */
export function giveUp(sentence) {
  console.error(`\n${sentence}`);
  process.exit(1);
}

// Nothing here asks questions, reports home or needs the internet.
const quiet = { EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1' };

/** Starts a program in the project's folder; resolves to its exit code. */
export function run(command, args, { env = {}, stdio = 'inherit' } = {}) {
  const child = spawn(command, args, { cwd: root, stdio, env: { ...process.env, ...quiet, ...env } });
  const ended = new Promise((resolve, reject) => {
    child.on('error', reject);
    child.on('close', (code) => resolve(code ?? 1));
  });
  return Object.assign(ended, { child });
}

export async function installPackages() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 15))
    giveUp(`Kelvo needs Node 20.15 or newer; this is ${process.version}.`);

  const installed = join(root, 'node_modules/.package-lock.json');
  const isCurrent =
    existsSync(installed) && statSync(installed).mtimeMs >= statSync(join(root, 'package-lock.json')).mtimeMs;
  if (isCurrent) return;
  console.log('Installing the packages…');
  const code = await run('npm', [
    existsSync(installed) ? 'install' : 'ci',
    '--no-audit',
    '--no-fund',
    '--loglevel=error',
  ]);
  if (code) giveUp('The packages could not be installed. Is there a way to the npm registry?');
}

const browsers = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const onPath = (name) =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .map((dir) => join(dir, name))
    .find(existsSync);

export const findChromium = () => process.env.CHROMIUM || browsers.map(onPath).find(Boolean);

/** The browser for the flows, with letters for all three languages. */
export async function installChromium() {
  if (findChromium()) return findChromium();
  const isDebian = spawnSync('apt-get', ['--version']).status === 0;
  if (!isDebian || process.getuid?.() !== 0) {
    giveUp(
      'No Chromium was found. Install it (on Debian: sudo apt-get install chromium fonts-noto-core) or name it in CHROMIUM.',
    );
  }
  console.log('Installing Chromium…');
  const env = { DEBIAN_FRONTEND: 'noninteractive' };
  const stdio = ['ignore', 'ignore', 'inherit'];
  await run('apt-get', ['update', '-qq'], { env, stdio });
  const code = await run('apt-get', ['install', '-y', '-qq', 'chromium', 'fonts-noto-core'], { env, stdio });
  return code ? giveUp('Chromium could not be installed. Install it by hand or name it in CHROMIUM.') : findChromium();
}

export const isListening = (port) =>
  new Promise((resolve) => {
    const socket = connect(port, '127.0.0.1');
    socket.on('connect', () => resolve(true) || socket.destroy());
    socket.on('error', () => resolve(false));
  });

export async function claimPort(port, setting) {
  if (await isListening(port)) giveUp(`Port ${port} is taken. End what uses it, or name another port in ${setting}.`);
}

export async function untilListening(port) {
  while (!(await isListening(port))) await new Promise((resolve) => setTimeout(resolve, 200));
}

/** A browser build that finds its server at its own address. */
export const exportSite = (outDir, options = {}) =>
  run('npx', ['expo', 'export', '-p', 'web', '--output-dir', outDir], {
    ...options,
    env: { CI: '1', TMP_API_URL: '/api/', ...options.env },
  });
