import { createIntl } from 'react-intl';

import { createBottle } from '../cellarBottles/testBottles';
import {
  getPendingBottlesPrimaryDescription,
  getPendingBottlesSecondaryDescription,
  getWineDeliveryDescription,
} from './describePendingBottles';
import { getBottlesAvailableForSizes, sortBottleSizes } from './describeSizes';

const { formatMessage } = createIntl({ locale: 'en', onError: () => undefined });
const formatDate = (date: string) => `<${date}>`;

it('sorts sizes by volume, unknown ones last', () => {
  expect(['1.5L', '7ml', '50ml', '16oz', '375ml'].sort(sortBottleSizes)).toEqual([
    '50ml',
    '375ml',
    '16oz',
    '1.5L',
    '7ml',
  ]);
});

it.each([
  [['750ml', '1.5L', '750ml'], undefined, '2 Bottles Available (750ml), 1 Bottle Available (1.5L)'],
  [['7ml', '16oz'], 'Consumed', '1 Bottle Consumed (16oz), 1 Bottle Consumed (7ml)'],
  [[], undefined, ''],
])('sums up the sizes %j', (sizes, state, text) => {
  const bottles = sizes.map((size, index) => createBottle(index, { size }));
  expect(getBottlesAvailableForSizes(bottles, formatMessage, state)).toBe(text);
});

it('omits an unknown size', () => {
  expect(getBottlesAvailableForSizes([createBottle(1, { size: undefined })], formatMessage)).toBe('1 Bottle Available');
});

it('describes pending bottles by their first delivery', () => {
  const bottles = ['2024-09-01', undefined, '2024-08-15'].map((deliveryDate, i) => createBottle(i, { deliveryDate }));
  expect(getPendingBottlesPrimaryDescription(bottles)).toBe('3 Bottles Pending');
  expect(getPendingBottlesPrimaryDescription(bottles.slice(1, 2))).toBe('1 Bottle Pending');
  expect(getWineDeliveryDescription({ iWine: 1 }, bottles, formatMessage, formatDate)).toBe(
    'Scheduled to deliver <2024-08-15>',
  );
  expect(getWineDeliveryDescription({ iWine: 2 }, bottles, formatMessage, formatDate)).toBeUndefined();
});

it('shows a fallback without a delivery date', () => {
  const bottles = [createBottle(1)];
  expect(getPendingBottlesSecondaryDescription(bottles, formatMessage, formatDate)).toBe('Not Specified');
  expect(getPendingBottlesSecondaryDescription(bottles, formatMessage, formatDate, 'Soon')).toBe('Soon');
});
