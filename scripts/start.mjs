// Starts the app's development server and, unless `QV_SERVICE` is set, the local service. Prints the URL and a login.
// With `--catalogue`, the URL is that of the design system's Storybook.
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { createRequire } from 'node:module';
import { connect } from 'node:net';
import { dirname, join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';

const require = createRequire(import.meta.url);
const catalogue = process.argv.includes('--catalogue');
const appPort = process.env.PORT ?? '8081';
const servicePort = process.env.SERVICE_PORT ?? '4040';
const serviceUrl = process.env.QV_SERVICE ?? `http://localhost:${servicePort}`;

const binary = (name, file) => join(dirname(require.resolve(`${name}/package.json`)), file);
const children = [];
const start = (args, env = {}) => {
  const child = spawn(process.execPath, args, { stdio: 'inherit', env: { ...process.env, ...env } });
  child.on('exit', (code) => stop(code ?? 0));
  children.push(child);
};
const stop = (code) => {
  for (const child of children) if (child.exitCode === null) child.kill();
  process.exitCode ||= code;
};
process.on('SIGINT', () => stop(0));
process.on('SIGTERM', () => stop(0));

const isReachable = async (url) => {
  try {
    return (await fetch(url)).status > 0;
  } catch {
    return false;
  }
};

/** Also true if nothing answers, for example while another `npm start` is suspended. */
const isTaken = async (port) => {
  const socket = connect(port, 'localhost');
  try {
    return !!(await once(socket, 'connect'));
  } catch {
    return false;
  } finally {
    socket.destroy();
  }
};

const ports = { PORT: appPort, ...(!process.env.QV_SERVICE && { SERVICE_PORT: servicePort }) };
for (const [name, port] of Object.entries(ports)) {
  if (await isTaken(port)) {
    console.error(`Something runs on port ${port} already. End it, or choose another port with ${name}.`);
    process.exit(1);
  }
}

if (!process.env.QV_SERVICE) start(['--import', 'tsx', 'service/main.ts', '--port', servicePort]);
start(
  [binary('expo', 'bin/cli'), 'start', '--port', appPort, ...process.argv.slice(2).filter((a) => a !== '--catalogue')],
  {
    QV_SERVICE: serviceUrl,
    EXPO_NO_TELEMETRY: '1',
    // It is for Expo Go, which lacks the app's native modules.
    EXPO_NO_QR_CODE: '1',
    ...(catalogue && { WITH_CATALOGUE: '1' }),
  },
);

/** The bundler builds the app on the first request. Sent now, it saves a minute of waiting when the page is opened. */
async function build() {
  console.log('\nBuilding the app…\n');
  const page = await (await fetch(`http://localhost:${appPort}`)).text();
  const scripts = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, path]) => path.replaceAll('&amp;', '&'));
  await Promise.all(scripts.map(async (path) => (await fetch(`http://localhost:${appPort}${path}`)).arrayBuffer()));
}

while (process.exitCode === undefined && !(await isReachable(`http://localhost:${appPort}/status`))) await wait(500);
// Build errors are shown on the page too.
if (process.exitCode === undefined) await build().catch(() => undefined);
if (process.exitCode === undefined) {
  console.log(`
  Quorvel is ready.

    Open        http://localhost:${appPort}${catalogue ? '/profile/storybook' : ''}
    Sign in as  hollisvane
    Password    decanter
`);
}
