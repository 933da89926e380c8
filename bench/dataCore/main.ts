import { parentPort, workerData } from 'node:worker_threads';

import { BottleState } from '@/constants/bottles';
import { cellarCollections } from '@/store/collection/cellarPersistence/cellarPersistence';
import { readBottleRow } from '@/store/collection/model/cellarBottles/readBottleRow';
import { getInitialScopeFilters } from '@/store/collection/model/filters/scopeFilters';
import { type CollectionQuery, getFilteredBottles } from '@/store/collection/model/getFilteredBottles';
import type { CollectionSortKey } from '@/store/collection/model/scopes';
import { listSections } from '@/store/collection/model/sections/listSections';
import { packRecords, unpackRecords } from '@/store/persistence/packRecords';

import { createRows } from './createRows';
import { timeFixedWork } from './fixedWork';

const measures: Record<string, number> = {};

/** Times a single call: the app caches most results, so a second one would be faster than what members wait for. */
function time<Result>(name: string, work: () => Result): Result {
  const started = performance.now();
  const result = work();
  measures[name] = performance.now() - started;
  return result;
}

const rows = createRows(workerData as number);
const bottles = time('parse a response', () => rows.map((row) => readBottleRow(row)!));
const existing = Object.fromEntries(bottles.map((bottle) => [bottle.iBottle, bottle]));
time('find nothing new in a response', () => rows.forEach((row) => readBottleRow(row, existing[row.iBottle])));
const stored = packRecords(bottles, cellarCollections.bottles!.fields);
time('restore', () => unpackRecords(stored, 'iBottle', {}));

const query: CollectionQuery = {
  scopeBottles: bottles.filter(({ bottleState }) => bottleState !== BottleState.CONSUMED),
  scope: 'cellar',
  sortKey: 'all',
  filters: getInitialScopeFilters('cellar'),
  query: '',
  drinkability: [],
  formula: 'Available',
};
const formatMessage = ({ defaultMessage }: { defaultMessage?: unknown }) => String(defaultMessage);

function timeList(name: string, changes: Partial<CollectionQuery>) {
  const input = { ...query, ...changes };
  const list = time(name, () => {
    const { bottles: wines } = getFilteredBottles(input);
    return listSections(wines, input.sortKey, 'asc', input.filters, 'en-US', formatMessage);
  });
  if (!list.length) throw new Error('An empty list measures nothing');
}

timeList('first list', {});
const { filterData } = getFilteredBottles(query);
time('filter options', () => filterData.producer);
timeList('first letter', { query: 'm' });
timeList('second letter', { query: 'ma' });
timeList('first digit', { query: '7' });
// The last two split wines into several cards.
const sortKeys: CollectionSortKey[] = ['vintage', 'personalScore', 'value', 'size', 'location'];
for (const sortKey of sortKeys) timeList(`sort by ${sortKey}`, { sortKey });
timeList('one filter changed', { filters: { ...query.filters, country: ['France', 'Italy'] } });
timeList('one bottle changed', {
  scopeBottles: query.scopeBottles.map((bottle, index) => (index ? bottle : { ...bottle, bin: 'Z9' })),
});

parentPort!.postMessage({ fixed: timeFixedWork(), measures });
