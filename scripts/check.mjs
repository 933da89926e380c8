// Runs all checks. Lanes run in parallel, the steps of a lane one after the other. `--quick` skips the builds and the
// browser tests. The output of failed steps is printed at the end.
import { Buffer } from 'node:buffer';
import { spawn } from 'node:child_process';

const quick = process.argv.includes('--quick');

const env = {
  ...process.env,
  CI: '1',
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  FORCE_COLOR: '0',
  // Building the phone bundles takes more than the 2 GB that Node allows itself on computers with 8 GB of memory. All
  // steps create many short-lived objects: a larger young generation saves garbage collections.
  NODE_OPTIONS: `--max-old-space-size=4096 ${process.env.NODE_OPTIONS ?? ''} --max-semi-space-size=64`,
};
/** Makes the exported app expect the service on the host that serves it. */
const sameHost = { QV_SERVICE: '' };

const unlessQuick = (...steps) => (quick ? [] : steps);

/** The next step of the lane needs these builds. After other failures the lane continues. */
const builds = ['browser build', 'android and ios bundles'];

// Bundling mostly uses one core: both builds start immediately, and the quick checks use the other cores until the
// browser tests need them.
const lanes = [
  unlessQuick(
    ['browser build', 'expo export --platform web --output-dir dist-web', sameHost],
    ['browser tests', 'playwright test'],
  ),
  unlessQuick(
    [
      'android and ios bundles',
      'expo export --platform android --platform ios --source-maps --max-workers 3 --output-dir dist-phones',
    ],
    ['open-source notices', 'node scripts/notices.mjs --check'],
  ),
  [
    ['types', 'tsc --noEmit'],
    ['unit tests', `jest --maxWorkers=${quick ? 6 : 4}`],
  ],
  [
    ['import directions', 'depcruise src service e2e --output-type err'],
    ['unused code', 'knip'],
    // `npm install <name>` doesn't apply them, and outside CI a broken one doesn't fail the installation.
    ['patches', 'patch-package'],
    // Gradle and Xcode run it for the installed packages, and stop if it rejects the interface of one.
    [
      'code generation',
      'node node_modules/react-native/scripts/generate-codegen-artifacts.js -p . -t all -o dist-native -f',
    ],
    ['formatting', 'prettier --check --log-level warn .'],
    // Each thread would read all types itself: faster, but twice the work.
    ['lint', `eslint . --concurrency ${quick ? 4 : 'off'} --max-warnings 0`],
  ],
];

/** @returns {Promise<{name: string, ok: boolean, output: string}>} */
const run = ([name, command, more]) =>
  new Promise((resolve) => {
    const started = Date.now();
    const chunks = [];
    const child = spawn(command, { shell: true, env: { ...env, ...more } });
    child.stdout.on('data', (data) => chunks.push(data));
    child.stderr.on('data', (data) => chunks.push(data));
    child.on('close', (code) => {
      const seconds = Math.round((Date.now() - started) / 1000);
      const output = Buffer.concat(chunks).toString();
      console.log(`${code === 0 ? 'ok    ' : 'FAILED'} ${name} (${seconds} s)`);
      // Browser tests that only passed when they were repeated.
      const [flaky] = /^ +\d+ flaky(\n {4}.+)+/m.exec(output) ?? [];
      if (code === 0 && flaky) console.log(flaky);
      resolve({ name, ok: code === 0, output });
    });
  });

const results = [];
await Promise.all(
  lanes.map(async (steps) => {
    for (const step of steps) {
      const result = await run(step);
      results.push(result);
      if (!result.ok && builds.includes(result.name)) break;
    }
  }),
);

const failed = results.filter(({ ok }) => !ok);
for (const { name, output } of failed) {
  console.log(`\n--- ${name} ---\n${output.trimEnd().split('\n').slice(-80).join('\n')}`);
}
if (failed.length) console.log(`\nFailed: ${failed.map(({ name }) => name).join(', ')}`);
console.log(`Checks: ${results.length - failed.length} passed, ${failed.length} failed`);
process.exitCode = failed.length ? 1 : 0;
