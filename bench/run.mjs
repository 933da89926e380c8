// Prints how fast the app does its heaviest work: as a table, or as one JSON object with `--json`. Times are medians. They
// depend on the machine and on what else it does, so each is also given as a quotient to a fixed piece of work that was
// timed beside it. Fails when a quotient has grown threefold over the one in kept.json, which `--keep` writes anew.
// `--app FOLDER` measures another exported app than the last one.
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
/** What is shorter varies more than it may grow. */
const SHORTEST_JUDGED_MS = 5;

const keptFile = join(import.meta.dirname, 'kept.json');
const round = (number) => (number === undefined ? undefined : Number(number.toPrecision(3)));

const kept = JSON.parse(await readFile(keptFile, 'utf8'));
const hasGrown = ({ measure, milliseconds, quotient }) =>
  milliseconds === undefined
    ? quotient > SIZE_LIMIT * kept[measure]
    : milliseconds >= SHORTEST_JUDGED_MS && quotient > TIME_LIMIT * kept[measure];

/** A machine that is busy for a moment slows single measures: what seems to have grown is measured once more. */
async function measureTwiceIfGrown(measure) {
  const results = await measure(options);
  if (options.keep || !results.some(hasGrown)) return results;
  const others = new Map((await measure(options)).map((result) => [result.measure, result]));
  return results.map((result) => (hasGrown(result) ? others.get(result.measure) : result));
}

const results = [];
for (const measure of [measureDataCore, measureBrowser]) results.push(...(await measureTwiceIfGrown(measure)));

if (options.keep) {
  for (const name of Object.keys(kept)) delete kept[name];
  for (const { measure, quotient } of results) kept[measure] = round(quotient);
  await writeFile(keptFile, `${JSON.stringify(kept, null, 2)}\n`);
}

if (options.json) {
  const measures = results.map(({ measure, ...values }) => ({
    measure,
    ...Object.fromEntries(Object.entries(values).map(([name, value]) => [name, round(value)])),
  }));
  console.log(JSON.stringify({ measures }, null, 2));
} else {
  const width = Math.max(...results.map(({ measure }) => measure.length));
  const writeRow = (name, ...cells) =>
    console.log(name.padEnd(width) + cells.map((cell) => String(cell ?? '').padStart(10)).join(''));
  writeRow('', 'ms or kB', 'quotient', 'kept');
  for (const { measure, milliseconds, kilobytes, quotient } of results) {
    writeRow(measure, round(milliseconds ?? kilobytes), round(quotient), kept[measure]);
  }
}

const grown = results.filter(hasGrown);
for (const { measure, quotient } of grown) {
  console.error(`${measure}: ${round(quotient / kept[measure])} times as much as it used to be`);
}
if (grown.length) process.exitCode = 1;
