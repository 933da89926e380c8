import { readRows } from './readRows';

type Row = { iBottle: number; BottleNote: string };

const rows: Row[] = Array.from({ length: 3000 }, (_, iBottle) => ({ iBottle, BottleNote: `{"a": [${iBottle}]},{"` }));
/** The end of its text looks like the end of the row. */
const deceiving = { iBottle: 3000, BottleNote: '},{' };

const read = async (text: string) => {
  const pieces: Row[][] = [];
  const answer = await readRows<{ Results: Row[]; Summary?: object }>(text, (piece) => pieces.push(piece));
  return { pieces, answer };
};

it.each([
  ['the counts before the rows', { Summary: { Wines: 2 }, Results: rows }],
  ['the counts after them', { Results: rows, Summary: { Wines: 2 }, Others: [{ id: 1 }, { id: 2 }] }],
])('reads a long answer with %s bit by bit', async (_, body) => {
  const { pieces, answer } = await read(JSON.stringify(body));
  expect(pieces.length).toBeGreaterThan(2);
  expect(pieces.flat()).toEqual(rows);
  expect(answer.Summary).toEqual({ Wines: 2 });
});

it.each([
  ['a deceiving text in each row', JSON.stringify({ Results: rows.map((row) => ({ ...row, ...deceiving })) }), 3000],
  ['room between its rows', JSON.stringify({ Results: rows }, null, 2), 3000],
  ['no rows', '{"Results":[]}', 0],
])('reads an answer with %s', async (_, text, count) => {
  expect((await read(text)).pieces.flat()).toHaveLength(count);
});

it.each(['', 'null', '{}', '[{"iBottle":1}]', JSON.stringify({ Results: rows }).slice(0, -1)])(
  'refuses an answer without a whole list (%#)',
  async (text) => {
    await expect(read(text)).rejects.toThrow('The answer holds no rows');
  },
);
