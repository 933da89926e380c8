import { createBottle } from '@/store/collection/model/cellarBottles/testBottles';

import { searchOwnWines } from './searchOwnWines';

it.each([['red'], [{ iWines: [0, 1, 2] }]])('sorts the wines found by %j by name, newest vintage first', (query) => {
  const bottles = [{ sortWine: 'Vale' }, { vintage: 2012 }, { vintage: 2015 }].map((fields, iWine) =>
    createBottle(iWine, { iWine, keywords: 'red', sortWine: 'Ash', ...fields }),
  );
  expect(searchOwnWines(bottles, query).map(({ iWine }) => iWine)).toEqual([2, 1, 0]);
});
