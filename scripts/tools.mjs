// What the commands share. Only built-in modules: some of this runs before anything is installed.
import { spawn, spawnSync } from 'node:child_process';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { findBrowser, headlessShell } from './findBrowser.mjs';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** Prints an error and ends the command. */
export function giveUp(sentence) {
  console.error(`\n${sentence}`);
  process.exit(1);
}

const running = new Set();

/** Stops whole process groups, as npm and Metro start processes of their own. */
function stopAll() {
  for (const { pid } of running) {
    try {
      process.kill(-pid, 'SIGTERM');
    } catch {
      // It has ended by itself.
    }
  }
}

process.on('exit', stopAll);
for (const [signal, code] of [
  ['SIGINT', 130],
  ['SIGTERM', 143],
  ['SIGHUP', 129],
])
  process.on(signal, () => process.exit(code));

/** Starts a program, and stops it when this command ends. */
export function start(program, args, { env, ...options } = {}) {
  const child = spawn(program, args, {
    cwd: root,
    stdio: ['ignore', 'inherit', 'inherit'],
    env: { ...process.env, EXPO_NO_TELEMETRY: '1', ...env },
    detached: true,
    ...options,
  });
  running.add(child);
  child.on('close', () => running.delete(child));
  return child;
}

export const tool = (name) => join(root, 'node_modules', '.bin', name);

export const exportApp = (platforms, outputDir) => [
  'export',
  ...platforms.flatMap((platform) => ['-p', platform]),
  '--output-dir',
  outputDir,
];

/** The browser build for development and tests calls the server that it came from, and has the kit page. */
export const browserBuild = { TMP_API_URL: '/api/', EXPO_PUBLIC_KIT_PAGE: '1', EXPO_OFFLINE: '1', CI: '1' };

const readLock = (path) => {
  try {
    return JSON.parse(readFileSync(join(root, path), 'utf8')).packages;
  } catch {
    return {};
  }
};

/** Installs the packages unless those of the lock file are there already. */
export function installPackages() {
  if (process.platform === 'win32') giveUp('On Windows, Kelvo runs inside WSL: "wsl --install" sets that up.');
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19))
    giveUp(`Kelvo needs Node 20.19 or newer, this is ${process.versions.node}. Get one from https://nodejs.org.`);

  const installed = readLock('node_modules/.package-lock.json');
  const isMissing = ([path, { version, optional, devOptional }]) =>
    path && !optional && !devOptional && installed[path]?.version !== version;
  if (!Object.entries(readLock('package-lock.json')).some(isMissing)) return;

  console.log('Installing the packages …');
  const { status } = spawnSync(
    'npm',
    [existsSync(join(root, 'node_modules')) ? 'install' : 'ci', '--no-audit', '--no-fund'],
    {
      cwd: root,
      stdio: ['ignore', 'inherit', 'inherit'],
    },
  );
  if (status !== 0) giveUp('The packages could not be installed. See above; with a connection, "npm ci" tries again.');
}

const armenianFont = '/usr/share/fonts/truetype/noto/NotoSansArmenian-Regular.ttf';
/** This file exists once an install was tried. If headless Chromium is still missing, the normal one is used. */
const triedBefore = join(root, 'node_modules/.headless-shell-tried');

/** The path of Chromium. On Debian, root gets the headless one installed, with a font that has Armenian letters. */
export function provideChromium() {
  const chosen = process.env.CHROMIUM;
  if (chosen) return existsSync(chosen) ? chosen : giveUp(`CHROMIUM names ${chosen}, but there is no such file.`);

  const isDebianRoot = existsSync('/etc/debian_version') && process.getuid?.() === 0;
  const found = findBrowser();
  const isEnough = found && (found.endsWith(headlessShell) || existsSync(triedBefore));
  const missing = [!isEnough && headlessShell, !existsSync(armenianFont) && 'fonts-noto-core'].filter(Boolean);
  if (isDebianRoot && missing.length) {
    console.log(`Installing ${missing.join(' and ')} …`);
    const apt = (...args) =>
      spawnSync('apt-get', ['-qq', ...args], {
        stdio: ['ignore', 'ignore', 'inherit'],
        env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
      });
    apt('update');
    // One by one: a missing package would stop the others from being installed.
    for (const name of missing) apt('install', '-y', '--no-install-recommends', name);
    writeFileSync(triedBefore, '');
  }
  return (
    findBrowser() ??
    giveUp('The browser flows need Chromium. Install it ("apt-get install chromium") or name one in CHROMIUM.')
  );
}

/** Ends the command if the port is in use. */
export const checkPort = (port, setting) =>
  new Promise((resolve) => {
    const probe = createServer();
    probe.once('error', ({ code }) =>
      giveUp(
        code === 'EADDRINUSE'
          ? `Port ${port} is taken. End what uses it, or choose another with ${setting}.`
          : `Port ${port} can't be used (${code}). Choose another with ${setting}.`,
      ),
    );
    probe.listen(port, () => probe.close(resolve));
  });
