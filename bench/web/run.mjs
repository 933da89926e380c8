// Measures the exported app in a browser, with the bottles of the local service.
import { execFile } from 'node:child_process';
import { existsSync } from 'node:fs';
import { readFile, stat } from 'node:fs/promises';
import { join } from 'node:path';
import { createInterface } from 'node:readline';
import { promisify } from 'node:util';

const run = promisify(execFile);

/** Reuses the build of the last `npm test`. */
const APP = 'dist-web';

/** The size of the scripts that a browser needs before it can show anything. */
async function measureFirstFiles(app) {
  const page = await readFile(join(app, 'index.html'), 'utf8');
  const files = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, path]) => join(app, decodeURI(path)));
  const sizes = await Promise.all(files.map((file) => stat(file)));
  const kilobytes = sizes.reduce((sum, { size }) => sum + size, 0) / 1000;
  return { measure: 'first files', kilobytes, quotient: kilobytes };
}

/** @returns {AsyncGenerator<import('../run.mjs').Result>} */
export async function* measure({ app = APP }) {
  if (!existsSync(app)) {
    const env = { ...process.env, CI: '1', EXPO_OFFLINE: '1', QV_SERVICE: '' };
    await run('npx', ['expo', 'export', '--platform', 'web', '--output-dir', app], { env, maxBuffer: 2 ** 24 });
  }
  yield await measureFirstFiles(app);
  const program = run(process.execPath, ['--import', 'tsx', join(import.meta.dirname, 'main.ts'), app]);
  for await (const line of createInterface(program.child.stdout)) yield JSON.parse(line);
  await program;
}
