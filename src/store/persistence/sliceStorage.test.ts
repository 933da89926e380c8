import { createMemoryStores } from '@/store/testing/memoryStores';

import { sliceStorage } from './sliceStorage';
import type { Collection } from './storedCollection';

const bottles: Collection = {
  id: 'iBottle',
  chunkBy: 'iWine',
  fields: { own: ['iBottle', 'bin'], shared: ['iWine', 'wine'] },
};

type Bottle = { iBottle: number; iWine: number; wine?: string; bin?: string };
const collect = (...records: Bottle[]) => ({
  ids: records.map(({ iBottle }) => iBottle),
  entities: Object.fromEntries(records.map((record) => [record.iBottle, record])),
});

const first = { iBottle: 9, iWine: 1, wine: 'Rioja', bin: 'A' };
const second = { iBottle: 3, iWine: 1, wine: 'Rioja' };
const third = { iBottle: 5, iWine: 2, wine: 'Barolo' };
const slice = {
  scope: 'cellar',
  query: undefined,
  bottles: collect(first, second, third),
  _persist: { version: 16, rehydrated: true },
};

async function store() {
  const { rows, keyValueStore } = createMemoryStores();
  const write = jest.spyOn(keyValueStore, 'write');
  const open = () => sliceStorage(keyValueStore, { bottles });
  const storage = open();
  await storage.setItem('mycellar', slice);
  write.mockClear();
  const written = () => write.mock.calls.flatMap(([changes]) => changes.map(([key]) => key)).sort();
  return { rows, storage, open, written };
}

it('restores what was stored, with records in their order', async () => {
  const { open } = await store();
  expect(await open().getItem('mycellar')).toEqual({ ...slice, query: undefined });
  expect(await open().getItem('other')).toBeUndefined();
});

it.each([
  ['nothing', {}, []],
  ['only a recreated version record', { _persist: { version: 16, rehydrated: true } }, []],
  ['a setting', { scope: 'pending' }, ['mycellar/scope']],
  [
    'a changed bottle',
    { bottles: { ...slice.bottles, entities: { ...slice.bottles.entities, 5: { ...third, bin: 'C' } } } },
    ['mycellar/bottles/2'],
  ],
  ['a removed bottle', { bottles: collect(first, second) }, ['mycellar/bottles/2', 'mycellar/bottles/ids']],
  [
    'a bottle of another wine',
    { bottles: collect(first, second, { ...third, iWine: 1 }) },
    ['mycellar/bottles/1', 'mycellar/bottles/2', 'mycellar/bottles/ids'],
  ],
])('writes only what changed: %s', async (_, change, keys) => {
  const { storage, open, written } = await store();
  const changed = { ...slice, ...change };
  await storage.setItem('mycellar', changed);
  expect(written()).toEqual(keys);
  expect(await open().getItem('mycellar')).toEqual(changed);
});

it.each([
  ['mycellar/scope', { bottles: slice.bottles }],
  ['mycellar/bottles/1', { scope: 'cellar', bottles: collect(third) }],
  ['mycellar/bottles/ids', { scope: 'cellar', bottles: collect(second, third, first) }],
])('loses only the corrupt row %s', async (row, rest) => {
  jest.spyOn(console, 'warn').mockImplementation();
  const { rows, open } = await store();
  rows.set(row, rows.get(row)!.slice(0, -2));
  expect(await open().getItem('mycellar')).toMatchObject(rest);
});

it.each<[string, string | undefined]>([
  ['mycellar/bottles/ids', undefined],
  ['mycellar/bottles/ids', 'null'],
  ['mycellar/bottles/ids', '[null]'],
])('loses no record when the row %s is %s', async (row, text) => {
  const { rows, open } = await store();
  if (text) rows.set(row, text);
  else rows.delete(row);
  expect(await open().getItem('mycellar')).toMatchObject({
    bottles: { ids: [3, 5, 9], entities: slice.bottles.entities },
  });
});

it('loses only the corrupt record of a row', async () => {
  const { rows, open } = await store();
  const row = 'mycellar/bottles/1';
  rows.set(row, rows.get(row)!.replace('"records":[', '"records":[null,[],[7,"A",5],'));
  expect(await open().getItem('mycellar')).toEqual({ ...slice, query: undefined });
});

it('resets a slice whose version is unreadable', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const { rows, open } = await store();
  rows.set('mycellar/_persist', '{"ver');
  expect(await open().getItem('mycellar')).toBeUndefined();
  expect(rows.size).toBe(0);
});
