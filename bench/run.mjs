// Prints how fast the app does its heaviest work: as a table, or as one JSON object with `--json`. Times depend on the
// machine and on what else it does, so each is also given as a quotient to a fixed piece of work of the same run. Fails
// when a quotient has grown threefold over the one in kept.json, which `--keep` writes anew.
import { readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';

import { measure as measureDataCore } from './dataCore/run.mjs';
import { measure as measureBrowser } from './web/run.mjs';

/** Each resolves with a list of {measure, milliseconds, quotient}. */
const suites = [measureDataCore, measureBrowser];
/** The browser's times hang on too much else: they are reported, not judged. */
const isJudged = ({ measure }) => !measure.startsWith('browser');

const GROWTH_LIMIT = 3;
/** What is shorter varies more than it may grow. */
const SHORTEST_JUDGED_MS = 5;

const keptFile = join(import.meta.dirname, 'kept.json');
const round = (number) => (number === undefined ? undefined : Number(number.toPrecision(3)));

const results = [];
for (const measure of suites) {
  for (const { measure: name, milliseconds, quotient } of await measure()) {
    results.push({ measure: name, milliseconds: round(milliseconds), quotient: round(quotient) });
  }
}

if (process.argv.includes('--keep')) {
  const quotients = Object.fromEntries(results.filter(isJudged).map(({ measure, quotient }) => [measure, quotient]));
  await writeFile(keptFile, `${JSON.stringify(quotients, null, 2)}\n`);
}
const kept = JSON.parse(await readFile(keptFile, 'utf8'));

if (process.argv.includes('--json')) {
  console.log(JSON.stringify({ measures: results }, null, 2));
} else {
  const width = Math.max(...results.map(({ measure }) => measure.length));
  const writeRow = (name, ...cells) =>
    console.log(name.padEnd(width) + cells.map((cell) => String(cell ?? '').padStart(10)).join(''));
  writeRow('', 'ms', 'quotient', 'kept');
  for (const { measure, milliseconds, quotient } of results) writeRow(measure, milliseconds, quotient, kept[measure]);
}

const slower = results.filter(
  ({ measure, milliseconds, quotient }) =>
    milliseconds >= SHORTEST_JUDGED_MS && quotient > GROWTH_LIMIT * kept[measure],
);
for (const { measure, quotient } of slower) {
  console.error(`${measure}: ${round(quotient / kept[measure])} times as long as it used to take`);
}
if (slower.length) process.exitCode = 1;
