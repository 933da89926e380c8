import { act, renderHook } from '@testing-library/react-native';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, View } from 'react-native';

import { track } from '@/analytics/testing/track';
import { BottleState } from '@/constants/bottles';
import { wrapWith } from '@/design-system/testing/renderWith';
import { fetchBottlesThunk } from '@/store/collection/cellarThunks';
import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';
import { appStore } from '@/store/testing/appStore';

import { describeItems } from './discoveryItems';
import { useDiscoveryBlocks } from './useDiscoveryBlocks';

const wine = { iWine: 1 };
const member = { iUser: 5 };

it.each([
  ['wines, with the first campaign', [wine, { iWine: 2, Campaign: 'top' }], { iWines: [1, 2], campaign: 'top' }],
  ['members', [member], { iUsers: [5], campaign: '' }],
  ['nothing for a mixture of wines and members', [wine, member], {}],
  ['nothing for an empty block', [], {}],
])('reports %s', (_, items, expected) => expect(describeItems(items)).toEqual(expected));

it('tracks a block once, when the member has scrolled to it, with the current totals of the cellar', async () => {
  const { result } = renderHook(useDiscoveryBlocks, { wrapper: wrapWith(appStore) });
  await act(async () => {});
  result.current.blocks!.forEach(({ view, dataRef }, index) => {
    const measure = (tell: (x: number, y: number) => void) => tell(0, 600 + 300 * index);
    view.current = { measure } as unknown as View;
    // The last block is empty.
    if (index < 4) dataRef.current = { iWines: [index], campaign: '' };
  });

  const getReported = () => track.mock.calls.map(([, { label }]) => label as string);
  const scrollTo = (y: number) =>
    result.current.reportSeen({ nativeEvent: { contentOffset: { y } } } as NativeSyntheticEvent<NativeScrollEvent>);
  result.current.measureTop({ nativeEvent: { layout: { height: 500 } } } as LayoutChangeEvent);

  scrollTo(300);
  expect(getReported()).toEqual([]);
  const bottles = [2, 3].map((iBottle) => ({ iBottle, iWine: 7, bottleState: BottleState.IN_MY_CELLAR, value: 20 }));
  appStore.dispatch(fetchBottlesThunk.fulfilled({ Results: bottles as CellarBottle[] }, ''));
  scrollTo(301);
  expect(getReported()).toEqual(['From Your Community']);
  const figures = { userCurrentWineCount: 1, userCurrentBottleCount: 2, userCurrentCellarValue: 40 };
  expect(track.mock.calls[0]![1]).toMatchObject(figures);
  scrollTo(5000);
  scrollTo(5000);
  expect(getReported()).toEqual(['From Your Community', 'Grow Your Community']);
});
