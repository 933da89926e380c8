import { readSearchAnswer } from './readSearchAnswer';

it.each([
  [{ Results: [1], Summary: null }, [1]],
  [{ Results: null }, []],
  [{ Summary: { Rows: 0 } }, []],
])('reads the rows of %j', (answer, rows) => {
  expect(readSearchAnswer(answer as object).Results).toEqual(rows);
});

it.each([undefined, null, {}, [], { error: 'Not now' }, { Results: {}, Summary: { Rows: 0 } }, '<html></html>'])(
  'takes %j for no answer',
  (answer) => {
    expect(() => readSearchAnswer(answer as object)).toThrow('No search answer came');
  },
);
