import { cellarCollections } from '@/store/collection/cellarPersistence/cellarPersistence';
import {
  type CellarBottle,
  mapWineBottleReponseToCellarBottle,
} from '@/store/collection/model/cellarBottles/cellarBottle';
import { getInitialScopeFilters } from '@/store/collection/model/filters/scopeFilters';
import { type CollectionQuery, getFilteredBottles } from '@/store/collection/model/getFilteredBottles';
import { readBottleRow } from '@/store/collection/model/cellarBottles/readBottleRow';
import type { CollectionSortKey } from '@/store/collection/model/scopes';
import { listSections } from '@/store/collection/model/sections/listSections';
import { packRecords, unpackRecords } from '@/store/persistence/packRecords';

import { time, timeRepeated } from './clock';
import { createRows } from './createRows';
import { fixedWork } from './fixedWork';

/** The runner prepends it to this program. */
declare const BOTTLE_COUNT: number;
/** Exists in Hermes only. */
declare const print: ((text: string) => void) | undefined;

const rows = createRows(BOTTLE_COUNT);
const readResponse = () => rows.map(mapWineBottleReponseToCellarBottle);
const bottles = readResponse();

const drinkability = [...new Set(rows.map(({ iWine }) => iWine))].map((iWine) => ({
  iWine,
  Wine: '',
  Available: (iWine % 140) - 20,
}));
const filters = getInitialScopeFilters('cellar');

const createInput = (scopeBottles: readonly CellarBottle[]): CollectionQuery => ({
  scopeBottles,
  scope: 'cellar',
  sortKey: 'all',
  filters,
  query: '',
  drinkability,
  formula: 'Available',
});

const formatMessage = ({ defaultMessage }: { defaultMessage?: unknown }) => String(defaultMessage);

function listRows(input: CollectionQuery) {
  const { bottles: wines } = getFilteredBottles(input);
  const list = listSections(wines, input.sortKey, 'asc', input.filters, 'en-US', formatMessage);
  if (!list.length) throw new Error('An empty list measures nothing');
}

/** Computes the list up front, as if it were on the screen, so that only the next change is timed. */
function show(scopeBottles: readonly CellarBottle[]): CollectionQuery {
  const input = createInput(scopeBottles);
  listRows(input);
  return input;
}

/** The collection after 50 bottles changed: none of its lists is memoized. */
const changeMany = () => bottles.map((bottle, index) => (index < 50 ? { ...bottle } : bottle));

const measures: Record<string, number> = {};
const fixedBefore = timeRepeated(fixedWork);

const stored = packRecords(bottles, cellarCollections.bottles!.fields);
measures['restore'] = time(
  () => unpackRecords(stored, 'iBottle', {}),
  () => undefined,
  5,
);
measures['parse a response'] = time(readResponse, () => undefined, 5);
const existing = Object.fromEntries(bottles.map((bottle) => [bottle.iBottle, bottle]));
measures['find nothing new in a response'] = time(
  () => rows.forEach((row) => readBottleRow(row, existing[row.iBottle])),
  () => undefined,
  5,
);
measures['first list'] = time((fresh) => listRows(createInput(fresh)), readResponse, 5);

measures['first letter'] = time(
  (input) => listRows({ ...input, query: 'm' }),
  () => show(changeMany()),
);
measures['first digit'] = time(
  (input) => listRows({ ...input, query: '7' }),
  () => show(readResponse()),
  5,
);
const shown = show(bottles);
measures['second digit'] = timeRepeated(() => listRows({ ...shown, query: '70' }));
measures['second letter'] = timeRepeated(() => listRows({ ...shown, query: 'ma' }));
measures['third letter'] = timeRepeated(() => listRows({ ...shown, query: 'mar' }));
measures['fourth letter'] = timeRepeated(() => listRows({ ...shown, query: 'marv' }));

// The last two split wines into several cards, which have to be created.
const sortKeys: CollectionSortKey[] = ['vintage', 'personalScore', 'value', 'size', 'location'];
for (const sortKey of sortKeys) {
  measures[`sort by ${sortKey}`] = time(
    (input) => listRows({ ...input, sortKey }),
    () => show(changeMany()),
  );
}
measures['sort by location again'] = timeRepeated(() => {
  listRows({ ...shown, sortKey: 'location' });
  listRows(shown);
});

const otherFilters = { ...filters, country: ['France', 'Italy'] };
measures['one filter changed'] = time(
  (input) => listRows({ ...input, filters: otherFilters }),
  () => show(changeMany()),
);
measures['one bottle changed'] = time(
  (changed) => listRows(createInput(changed)),
  () => {
    show(bottles);
    return bottles.map((bottle, index) => (index ? bottle : { ...bottle, bin: 'Z9' }));
  },
);
measures['filter options'] = time(
  (input) => getFilteredBottles(input).filterData.producer,
  () => shown,
);

const result = JSON.stringify({ fixed: Math.min(fixedBefore, timeRepeated(fixedWork)), measures });
if (typeof print === 'function') print(result);
else console.log(result);
