import '@/navigation/testing/mockRouter';

import { act, renderHook, waitFor } from '@testing-library/react-native';
import { Dimensions } from 'react-native';

import { mockApi, respondManually } from '@/api/testing/mockApi';
import { BottleState } from '@/constants/bottles';
import { renderWith } from '@/design-system/testing/renderWith';
import { openedScreen, setOptions } from '@/navigation/testing/expoRouter';
import { appStore } from '@/store/testing/appStore';

import { getWineDataFromBottles } from './getWineDataFromBottles';
import { UserCollectionScreen } from './UserCollectionScreen';
import { useUserWines } from './useUserWines';

const bottle = (iWine: number, fields: object = {}) => ({ iWine, Wine: `Wine ${iWine}`, ...fields }) as never;

it('lists each wine once, sorted by its id, with the data of its first bottle', () => {
  const rows = [bottle(12), bottle(9, { PScore: 91, CNotes: 4, ImageFileName: 'a' })];
  const wines = getWineDataFromBottles([...rows, bottle(9, { Wine: 'Other' }), bottle(100)]);
  expect(wines.map(({ iWine, wineName }) => [iWine, wineName])).toEqual([
    [9, 'Wine 9'],
    [12, 'Wine 12'],
    [100, 'Wine 100'],
  ]);
  expect(wines[0]).toMatchObject({
    score: 91,
    reviewCount: 4,
    imageUri: expect.stringMatching(/labels\/a_100x\.jpg$/),
  });
  expect(wines[1]?.imageUri).toBeUndefined();
});

it('ignores a stale response for the previous scope', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const respond = respondManually();
  const { result, rerender } = renderHook((state: BottleState) => useUserWines(7, state), {
    initialProps: BottleState.IN_MY_CELLAR,
  });
  rerender(BottleState.PENDING);
  await act(() => respond(0, { body: { Results: [bottle(1)] } }));
  expect(result.current).toMatchObject({ loading: true, data: undefined });
  await act(() => respond(1, { status: 500 }));
  await waitFor(() => expect(result.current).toMatchObject({ loading: false, error: true }));

  await act(async () => result.current.reload());
  expect(result.current).toMatchObject({ loading: true, error: false });
  await act(() => respond(2, { body: { Results: null } }));
  await waitFor(() => expect(result.current.data).toEqual([]));
});

it("truncates the member's name, not the end of the title", async () => {
  openedScreen.params = { userId: '7', scope: 'cellar' };
  mockApi(() => ({ status: 200, body: { iUser: 7, Name: `&#381;${'x'.repeat(80)}`, Results: [] } }));
  renderWith(appStore, <UserCollectionScreen />);
  await waitFor(() => expect(setOptions).toHaveBeenCalled());
  const { title } = setOptions.mock.lastCall?.[0] as { title: string };
  expect(title).toMatch(/^Žx+…'s Wine In Cellar$/);
  expect(title.length * 13).toBeLessThanOrEqual(Dimensions.get('window').width);
});
