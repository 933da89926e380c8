import { renderHook } from '@testing-library/react-native';

import { wrapWith } from '@/design-system/testing/renderWith';
import { appStore } from '@/store/testing/appStore';

import { useFormattedDrinkDates, useFormattedProDates, useMappedProDates } from './drinkingWindows';
import { getLocationBinString } from './getLocationBinString';
import { getWineLocationValues } from './getWineLocationValues';
import {
  useDateString,
  useDrinkabilityString,
  usePriceValueString,
  useQuantityAndSizesString,
  useReviewCountString,
} from './wineStrings';

const read = <Result,>(hook: () => Result) => renderHook(hook, { wrapper: wrapWith(appStore) }).result.current;

const France = { Country: 'France', Region: 'Rhône', SubRegion: 'Northern Rhône', Appellation: 'Hermitage' };

it.each([
  [{ ...France, SubRegion: 'Unknown' }, 2, ['France', 'Hermitage']],
  [France, 3, ['France', 'Northern Rhône', 'Hermitage']],
  [France, 4, ['France', 'Rhône', 'Northern Rhône', 'Hermitage']],
  [{ Country: 'France', Region: 'Rhône', Appellation: '' }, 2, ['France', 'Rhône']],
  [{ Country: 'Unknown' }, 2, []],
])('lists the origin %j with a depth of %d', (place, depth, parts) => {
  expect(getWineLocationValues(place, depth)).toEqual(parts);
});

it('groups bins by location, both in natural order', () => {
  const places = [
    ...['10', '9', '11'].map((bin) => ({ location: 'Fridge', bin })),
    { location: 'Cellar', bin: 'B10' },
    { location: 'Cellar', bin: 'B2' },
    { location: 'Cellar', bin: 'B2' },
    { location: 'None', bin: 'X1' },
    { location: '2nd floor', bin: '' },
    { location: ' ', bin: '' },
  ];
  expect(getLocationBinString(places)).toBe('(X1), 2nd floor, Cellar (B2, B10), Fridge (9, 10, 11)');
  expect(getLocationBinString([{ location: 'None' }, { location: 'none' }])).toBe('');
  expect(getLocationBinString([])).toBeUndefined();
});

it.each([
  [['2024-01-05', 'purchase', '2024-03-01'], 'Purchased 01/05/24 (Due 03/01/24)'],
  [['2024-01-05', 'purchase', '2024-01-05'], 'Purchased 01/05/24'],
  [['2024-01-05T00:00:00', 'Cooking'], 'Cooked with 01/05/24'],
  [['2024-01-05', 'Tasted'], 'Drank 01/05/24'],
  [['2024-01-05', 'constructor'], 'Drank 01/05/24'],
  [[undefined, 'Sold'], undefined],
] as const)('formats the date of a bottle: %j', ([date, kind, delivered], text) => {
  expect(read(() => useDateString(date, kind, delivered))).toBe(text);
});

it.each([
  [() => usePriceValueString(45, 'USD', 'price'), '$45 Price'],
  [() => usePriceValueString(1234.5, 'EUR', 'each', 'long'), '€1,234.50 each'],
  [() => usePriceValueString(0, 'USD', 'price'), undefined],
  [() => usePriceValueString(-3, 'USD', 'value'), undefined],
  [() => useQuantityAndSizesString(1, '750ml'), '1 Bottle (750ml)'],
  [() => useQuantityAndSizesString(12, '750ml'), '12 Bottles (750ml)'],
  [() => useQuantityAndSizesString(3, ''), '3 Bottles'],
  [() => useQuantityAndSizesString(), undefined],
  [() => useReviewCountString(0, true), undefined],
  [() => useReviewCountString(0), '0 Reviews'],
  [() => useReviewCountString(1), '1 Review'],
  [() => useReviewCountString(1500), '1.5K Reviews'],
  [() => useDrinkabilityString(4.2549), 'Drinkability 4.25'],
  [() => useDrinkabilityString(3), 'Drinkability 3'],
  [() => useDrinkabilityString(0), undefined],
])('%s returns %s', (hook, text) => {
  expect(read(hook)).toBe(text);
});

it.each([
  [2020, 9999, 'full', 'Drink starting 2020'],
  [9999, 2030, 'full', 'Drink by 2030'],
  [0, 2030, 'none', 'by 2030'],
  [2025, 2025, 'full', 'Drink in 2025'],
  [2020, 2030, 'full', 'Drink between 2020-2030'],
  [2020, 2030, 'compact', 'Drink 2020-2030'],
  [9999, 9999, 'full', 'No community drinking window'],
  [0, 0, 'full', 'No community drinking window'],
  [9999, undefined, 'full', 'No community drinking window'],
] as const)('the window %s to %s with prefix %s reads "%s"', (BeginConsume, EndConsume, drinkPrefix, text) => {
  expect(read(() => useFormattedDrinkDates({ BeginConsume, EndConsume, drinkPrefix }))).toBe(text);
});

it('returns undefined for a drinking window without years if `nullIfEmpty` is set', () => {
  expect(read(() => useFormattedDrinkDates({ BeginConsume: 9999, EndConsume: 0, nullIfEmpty: true }))).toBeUndefined();
});

it('lists the windows of publications under their current keys and names', () => {
  const windows = {
    HTAST: { BeginConsume: 2020, EndConsume: 2030, Source: 1 },
    BR: { BeginConsume: 9999, EndConsume: 9999, Source: 'Brambleby Review' },
    XYZ: { EndConsume: 2028, Source: true },
    QV: { BeginConsume: 2021, Source: 'Community Dates' },
    MY: { BeginConsume: 2021 },
  };
  expect(read(() => useFormattedProDates(windows))).toEqual([
    'HT 2020-2030',
    'XYZ by 2028',
    'QV starting 2021',
    'MY starting 2021',
  ]);
  expect(read(() => useMappedProDates(windows))).toEqual([
    { Source: 'Harrowfen Tastings', DrinkingWindow: '2020-2030' },
    { Source: 'XYZ', DrinkingWindow: 'by 2028' },
    { Source: 'Community Dates', DrinkingWindow: 'starting 2021' },
  ]);
});
