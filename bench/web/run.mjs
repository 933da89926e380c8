// Measures the exported app in a browser, with the bottles of the local service.
import { execFile } from 'node:child_process';
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { promisify } from 'node:util';

const run = promisify(execFile);

/** @returns {Promise<{measure: string, milliseconds: number, quotient: number}[]>} */
export async function measure() {
  // The build of the last `npm test` will do.
  if (!existsSync('dist-web')) {
    const env = { ...process.env, CI: '1', EXPO_OFFLINE: '1', QV_SERVICE: '' };
    await run('npx', ['expo', 'export', '--platform', 'web', '--output-dir', 'dist-web'], { env, maxBuffer: 2 ** 24 });
  }
  const { stdout } = await run(process.execPath, ['--import', 'tsx', join(import.meta.dirname, 'main.ts')]);
  return JSON.parse(stdout);
}
