import { getIsTabletDevice } from '@/platform/deviceType';

import { getIconButtonSize, scaleIconSize } from './iconSizes';
import selection from './selection.json';

jest.mock('@/platform/deviceType');

const setTablet = (isTablet: boolean) => jest.mocked(getIsTabletDevice).mockReturnValue(isTablet);

it.each([
  [9.5, 11.4],
  [10, 12],
  [12, 16],
  [20, 24],
  [24, 28],
  [39, 40],
  [40, 48],
  [64, 76.8],
])('scales an icon of %d points to %d on tablets', (size, expected) => {
  setTablet(false);
  expect(scaleIconSize(size)).toBe(size);
  setTablet(true);
  expect(scaleIconSize(size)).toBeCloseTo(expected);
});

it('sizes buttons by their icon and padding', () => {
  setTablet(false);
  expect([getIconButtonSize(28), getIconButtonSize(26, 6)]).toEqual([44, 38]);
  setTablet(true);
  expect([getIconButtonSize(28), getIconButtonSize(26, 6)]).toEqual([48, 40]);
});

it('has a unique name and code point for every icon', () => {
  const glyphs = selection.icons.map(({ properties }) => properties);
  expect(new Set(glyphs.map(({ name }) => name)).size).toBe(glyphs.length);
  expect(new Set(glyphs.map(({ code }) => code)).size).toBe(glyphs.length);
});
