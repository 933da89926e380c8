import { act, renderHook } from '@testing-library/react-native';

import { mockApi } from '@/api/testing/mockApi';
import { wrapWith } from '@/design-system/testing/renderWith';
import { appStore } from '@/store/testing/appStore';

import { fetchBottlesThunk, fetchPurchasedThunk } from './cellarThunks';
import { useFetchMyCellar } from './useFetchMyCellar';

it.each([
  ['loads the collection during the refresh of one list', fetchPurchasedThunk, 1],
  ['does not load the collection twice', fetchBottlesThunk, 0],
])('%s', async (_, { pending }, loads) => {
  const requests = mockApi(() => ({ status: 200, body: { Results: [] } }));
  appStore.dispatch({ type: pending.type });
  const { result } = renderHook(useFetchMyCellar, { wrapper: wrapWith(appStore) });
  await act(() => result.current.refetchMyCellar());
  expect(requests.filter(({ request }) => request === 'post /my/wines')).toHaveLength(loads);
});
