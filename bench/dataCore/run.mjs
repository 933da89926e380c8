// Measures the functions that turn the member's bottles into the rows of a list, in Node and in Hermes.
import { execFile } from 'node:child_process';
import { mkdtemp, rm, writeFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { promisify } from 'node:util';

import { transformAsync } from '@babel/core';
import { build } from 'esbuild';

const run = promisify(execFile);
const require = createRequire(import.meta.url);
const here = import.meta.dirname;

const COLLECTIONS = [5_000, 20_000];

const stubs = {
  name: 'stand-ins',
  setup: (bundler) => bundler.onResolve({ filter: /^@\/localisation\// }, () => ({ path: join(here, 'stubs.ts') })),
};

async function bundle() {
  const { outputFiles } = await build({
    entryPoints: [join(here, 'main.ts')],
    bundle: true,
    write: false,
    format: 'iife',
    target: 'es2019',
    plugins: [stubs],
  });
  return outputFiles[0].text;
}

/** The Hermes command line is an older release, without classes and `Intl`. */
async function toOlderScript(code) {
  const plugins = ['transform-class-properties', 'transform-classes', 'transform-block-scoping'];
  const { code: older } = await transformAsync(code, {
    babelrc: false,
    configFile: false,
    compact: false,
    plugins: plugins.map((name) => require.resolve(`@babel/plugin-${name}`)),
  });
  const collator = 'var Intl={Collator:function(){this.compare=function(a,b){return a<b?-1:a>b?1:0}}};';
  return collator + older;
}

const HERMES_SYSTEMS = { linux: 'linux64-bin', darwin: 'osx-bin', win32: 'win64-bin' };
const hermes = join(
  dirname(require.resolve('hermes-engine-cli/package.json')),
  HERMES_SYSTEMS[process.platform],
  'hermes',
);

const engines = [
  { engine: 'node', command: process.execPath, options: [], prepare: (code) => code },
  {
    engine: 'phone',
    command: hermes,
    options: ['-O', '-w', '-Xes6-proxy', '-Xes6-promise', '-gc-max-heap=3G'],
    prepare: toOlderScript,
  },
];

/** @returns {AsyncGenerator<import('../run.mjs').Result>} */
export async function* measure() {
  const folder = await mkdtemp(join(tmpdir(), 'bench-'));
  try {
    const code = await bundle();
    for (const { engine, command, options, prepare } of engines) {
      const program = await prepare(code);
      for (const count of COLLECTIONS) {
        const file = join(folder, `${engine}-${count}.js`);
        await writeFile(file, `var BOTTLE_COUNT=${count};${program}`);
        const { stdout } = await run(command, [...options, file], { maxBuffer: 2 ** 24 });
        const { fixed, measures } = JSON.parse(stdout);
        for (const [name, milliseconds] of Object.entries(measures)) {
          yield { measure: `${engine} ${count}: ${name}`, milliseconds, quotient: milliseconds / fixed };
        }
      }
    }
  } finally {
    await rm(folder, { recursive: true });
  }
}
