// Runs everything that can fail: types, lint, Jest, the tests of phone-only code, the phone bundles, the browser flows.
// The last line is "N passed, N failed": each test of Jest and of the browser counts, and each other step as one.
import { createWriteStream, mkdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { browserBuild, exportApp, installPackages, provideChromium, root, start, tool } from './tools.mjs';

/** In ms without any output: how long a whole step takes depends on the machine. */
const STEP_LIMIT = 15 * 60_000;
/** The flows stop after this many failures, so that a broken app is reported soon. */
const FLOW_FAILURES = 25;
const folder = join(root, 'dist-test');
const siteDir = join(folder, 'web');
const resultsOf = (name) => join(folder, `${name}.json`);
const total = { passed: 0, failed: 0 };

/** Runs a program and writes its output to a file, so that parallel steps don't mix. */
async function run(program, args, env, log) {
  const output = createWriteStream(log);
  const child = start(tool(program), args, { env: { CI: '1', ...env }, stdio: ['ignore', 'pipe', 'pipe'] });
  const limit = setTimeout(() => {
    output.write(`\nStopped after ${STEP_LIMIT / 60_000} minutes of silence.\n`);
    process.kill(-child.pid, 'SIGKILL');
  }, STEP_LIMIT);
  for (const stream of [child.stdout, child.stderr])
    stream.on('data', () => limit.refresh()).pipe(output, { end: false });
  const code = await new Promise((resolve) => {
    child.on('error', () => resolve(1));
    child.on('close', resolve);
  });
  clearTimeout(limit);
  await new Promise((resolve) => output.end(resolve));
  return code === 0;
}

/** Runs a step. It counts as one test, or with `readResults` as all that it ran. A crash or no test is a failure. */
async function step(name, program, args, { env, readResults } = {}) {
  const startedAt = Date.now();
  const log = join(folder, `${name}.log`);
  const isFine = await run(program, args, env, log);
  let { passed, failed } = { passed: isFine && !readResults ? 1 : 0, failed: 0 };
  if (readResults) {
    try {
      ({ passed, failed } = readResults(JSON.parse(readFileSync(resultsOf(name), 'utf8'))));
    } catch {
      // The program ended before it had written results.
    }
  }
  if (!failed && (!isFine || !passed)) failed = 1;

  total.passed += passed;
  total.failed += failed;
  if (failed) console.log(`\n──── ${name} ────\n${readFileSync(log, 'utf8').trim()}\n────`);
  const seconds = Math.round((Date.now() - startedAt) / 1000);
  console.log(`${failed ? '✗' : '✓'} ${name}: ${passed} passed, ${failed} failed (${seconds} s)`);
  return !failed;
}

const readJest = ({ numPassedTests, numFailedTests, numRuntimeErrorTestSuites }) => ({
  passed: numPassedTests,
  failed: numFailedTests + numRuntimeErrorTestSuites,
});

function readPlaywright({ stats, errors }) {
  if (stats.flaky) console.log(`${stats.flaky} of the browser flows passed only at the second try.`);
  // After too many failures Playwright adds an error, which isn't another failed test.
  return { passed: stats.expected + stats.flaky, failed: stats.unexpected || errors.length };
}

installPackages();
const chromium = provideChromium();
rmSync(folder, { recursive: true, force: true });
mkdirSync(folder, { recursive: true });

const bundles = async () => {
  const isBuilt = await step('browser build', 'expo', exportApp(['web'], siteDir), { env: browserBuild });
  await step('phone bundles', 'expo', exportApp(['android', 'ios'], join(folder, 'phones')), {
    env: { EXPO_OFFLINE: '1' },
  });
  return isBuilt;
};

const jest = (name, ...args) =>
  step(name, 'jest', [...args, '--json', `--outputFile=${resultsOf(name)}`], { readResults: readJest });
const unitTests = async () => {
  await jest('jest', '--maxWorkers=50%');
  await jest('phones', '--config=jest.phones.config.js', '--maxWorkers=2');
};

const [isBuilt] = await Promise.all([
  bundles(),
  step('types', 'tsc', ['--noEmit', '-p', '.']),
  step('lint', 'eslint', ['.']),
  unitTests(),
]);

// Runs alone, since the flows test delays and timeouts.
if (isBuilt)
  await step('browser flows', 'playwright', ['test', '--reporter=list,json', `--max-failures=${FLOW_FAILURES}`], {
    env: { CHROMIUM: chromium, OUT: siteDir, PLAYWRIGHT_JSON_OUTPUT_FILE: resultsOf('browser flows') },
    readResults: readPlaywright,
  });

process.exitCode = total.failed ? 1 : 0;
console.log(`\n${total.passed} passed, ${total.failed} failed`);
