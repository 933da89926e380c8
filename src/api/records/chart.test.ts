import { cellarHierarchy, chartCounts, timePoints } from './chart';

it('skips entries without a name or number, and keeps the rest', () => {
  expect(chartCounts([null, [null, 3], ['2026', null], ['2027', '4']])).toEqual([{ label: '2027', count: 4 }]);
  expect(cellarHierarchy({ Children: [null, { Name: 'Unknown', Cellared: 2 }] })).toEqual({
    Children: [{ Name: 'Unknown', Cellared: 2 }],
  });
  expect(timePoints([null, { Date: 5, Cellared: null }, { Date: '6', Cellared: 1 }])).toEqual([
    { Date: 6, Cellared: 1 },
  ]);
});
