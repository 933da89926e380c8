import { readRows } from './readRows';

type Row = { iBottle: number; BottleNote: string };

const rows: Row[] = Array.from({ length: 20_000 }, (_, iBottle) => ({ iBottle, BottleNote: `Añada {"a":1},{"é": 2}` }));
/** Some strings end in what looks like the end of the row. */
const ambiguousRows = rows.map((row) => ({ ...row, ...(row.iBottle % 3 ? {} : { BottleNote: '},{', Bin: '' }) }));

const read = async (body: unknown) => {
  const chunks: Row[][] = [];
  const data = await readRows<{ Results: Row[]; Summary?: object }>(body, (chunk) => chunks.push(chunk));
  return { chunks, data };
};

it.each([
  ['the counts before the rows', { Summary: { Wines: 2 }, Results: rows }],
  ['the counts after the rows', { Results: rows, Summary: { Wines: 2 }, Others: [{ id: 1 }, { id: 2 }] }],
  ['strings that look like the end of a row', { Summary: { Wines: 2 }, Results: ambiguousRows }],
])('parses a long response with %s in chunks', async (_, body) => {
  const { chunks, data } = await read(JSON.stringify(body));
  expect(chunks.length).toBeGreaterThan(1);
  expect(chunks.flat()).toEqual(body.Results);
  expect(data.Summary).toEqual({ Wines: 2 });
});

it('parses a response with whitespace between its rows', async () => {
  expect((await read(JSON.stringify({ Results: rows }, null, 2))).chunks.flat()).toEqual(rows);
});

it.each(['', 'null', '{}', '[{"iBottle":1}]', JSON.stringify({ Results: rows }).slice(0, -1)])(
  'rejects a response without a complete list (%#)',
  async (text) => {
    await expect(read(text)).rejects.toThrow('The response contains no rows');
  },
);
