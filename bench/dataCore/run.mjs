// Measures the functions that turn the member's bottles into the rows of a list.
import { once } from 'node:events';
import { join } from 'node:path';
import { Worker } from 'node:worker_threads';

import { build } from 'esbuild';

const here = import.meta.dirname;

const COLLECTIONS = [5_000, 20_000];
const RUNS = 9;

const stubs = {
  name: 'stubs',
  setup: (bundler) => bundler.onResolve({ filter: /^@\/localisation\// }, () => ({ path: join(here, 'stubs.ts') })),
};

const median = (numbers) => numbers.sort((a, b) => a - b)[numbers.length >> 1];

/** @returns {AsyncGenerator<import('../run.mjs').Result>} */
export async function* measure() {
  const entryPoints = [join(here, 'main.ts')];
  const { outputFiles } = await build({ entryPoints, bundle: true, write: false, platform: 'node', plugins: [stubs] });
  for (const count of COLLECTIONS) {
    const runs = [];
    while (runs.length < RUNS) {
      const worker = new Worker(outputFiles[0].text, { eval: true, workerData: count });
      const [result] = await once(worker, 'message');
      runs.push(result);
    }
    for (const name of Object.keys(runs[0].measures)) {
      yield {
        measure: `node ${count}: ${name}`,
        milliseconds: median(runs.map(({ measures }) => measures[name])),
        quotient: median(runs.map(({ fixed, measures }) => measures[name] / fixed)),
      };
    }
  }
}
