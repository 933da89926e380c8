// Benchmarks the app's heaviest work. Prints a table, or one JSON object with `--json`. Times are medians. They depend
// on the machine and its load, so each is also divided by the time of a fixed computation from the same run. Fails when
// such a quotient is more than three times the one in baseline.json, or a size has grown by more than a quarter.
// `--keep` rewrites the file. Measures `dist-web`, or another exported app with `--app FOLDER`.
import { readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { parseArgs } from 'node:util';

import { measure as measureDataCore } from './dataCore/run.mjs';
import { measure as measureBrowser } from './web/run.mjs';

/** @typedef {{ measure: string, milliseconds?: number, kilobytes?: number, quotient: number }} Result */

const { values: options } = parseArgs({
  options: { json: { type: 'boolean' }, keep: { type: 'boolean' }, app: { type: 'string' } },
});

const TIME_LIMIT = 3;
const SIZE_LIMIT = 1.25;
/** Shorter times vary by more than the limit, and never fail. */
const MIN_COMPARED_MS = 5;

const baselineFile = join(import.meta.dirname, 'baseline.json');
const round = (number) => (number === undefined ? undefined : Number(number.toPrecision(3)));

const baseline = JSON.parse(await readFile(baselineFile, 'utf8'));
const hasGrown = ({ measure, milliseconds, quotient }) =>
  milliseconds === undefined
    ? quotient > SIZE_LIMIT * baseline[measure]
    : milliseconds >= MIN_COMPARED_MS && quotient > TIME_LIMIT * baseline[measure];

const width = Math.max(...Object.keys(baseline).map(({ length }) => length));
const writeRow = (name, ...cells) => {
  if (!options.json) console.log(name.padEnd(width) + cells.map((cell) => String(cell ?? '').padStart(10)).join(''));
};

async function measureOnce(measure) {
  const results = [];
  for await (const result of measure(options)) {
    const { measure: name, milliseconds, kilobytes, quotient } = result;
    writeRow(name, round(milliseconds ?? kilobytes), round(quotient), baseline[name]);
    results.push(result);
  }
  return results;
}

/** Measures again if something seems to have grown, because a short load on the machine slows single measures. */
async function measureTwiceIfGrown(measure) {
  const results = await measureOnce(measure);
  if (options.keep || !results.some(hasGrown)) return results;
  writeRow('Some have grown, measuring again:');
  const others = new Map((await measureOnce(measure)).map((result) => [result.measure, result]));
  return results.map((result) => (hasGrown(result) ? others.get(result.measure) : result));
}

writeRow('', 'ms or kB', 'quotient', 'baseline');
const results = [];
for (const measure of [measureDataCore, measureBrowser]) results.push(...(await measureTwiceIfGrown(measure)));

if (options.keep) {
  for (const name of Object.keys(baseline)) delete baseline[name];
  for (const { measure, quotient } of results) baseline[measure] = round(quotient);
  await writeFile(baselineFile, `${JSON.stringify(baseline, null, 2)}\n`);
}

if (options.json) {
  const measures = results.map(({ measure, ...values }) => ({
    measure,
    ...Object.fromEntries(Object.entries(values).map(([name, value]) => [name, round(value)])),
  }));
  console.log(JSON.stringify({ measures }, null, 2));
}

const grown = results.filter(hasGrown);
for (const { measure, quotient } of grown) {
  console.error(`${measure}: ${round(quotient / baseline[measure])} times as much as it used to be`);
}
if (grown.length) process.exitCode = 1;
