import { act, renderHook } from '@testing-library/react-native';

import { appStore } from '@/store/testing/appStore';
import { wrapWith } from '@/design-system/testing/renderWith';
import { advanceTimers } from '@/design-system/testing/timers';
import { mockApi, type MockResponse } from '@/api/testing/mockApi';
import { updateWine } from '@/store/wines/winesSlice';

import { useWine } from './useWine';

const wrapper = wrapWith(appStore);

const renderWine = (options: Parameters<typeof useWine>[0]) =>
  renderHook((props: Parameters<typeof useWine>[0]) => useWine(props), { wrapper, initialProps: options });

const respondWith = (response: MockResponse) => mockApi(() => ({ status: 200, ...response }));

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => jest.useRealTimers());

it('retries with exponential backoff until the wine has loaded or the screen is left', async () => {
  const requests = respondWith({ status: 500 });
  const { result, rerender, unmount } = renderWine({ iWine: 1 });
  expect(result.current.loading).toBe(true);
  const counts = [];
  for (const pause of [0, 999, 1, 2000, 4000, 8000, 16_000, 30_000, 30_000]) {
    await advanceTimers(pause);
    counts.push(requests.length);
  }
  expect(counts).toEqual([1, 1, 2, 3, 4, 5, 6, 7, 8]);

  rerender({ iWine: 2 });
  await advanceTimers(0);
  expect(requests.at(-1)?.request).toBe('get /wines/2');
  const found = respondWith({ body: { iWine: 2, LabelImages: [{ ImageUrl: '', ThumbnailUrl: 'small.jpg' }] } });
  await advanceTimers(1000);
  expect(result.current).toMatchObject({ wine: { iWine: 2 }, imageUri: 'small.jpg', loading: false });
  await advanceTimers(60_000);
  expect(found).toHaveLength(1);

  const missing = respondWith({});
  rerender({ iWine: 3 });
  await advanceTimers(0);
  unmount();
  await advanceTimers(60_000);
  expect(missing).toHaveLength(1);
});

it('backs off when the service returns another wine', async () => {
  const requests = respondWith({ body: { iWine: 8 } });
  renderWine({ iWine: 7 });
  await advanceTimers(0);
  await advanceTimers(999);
  expect(requests).toHaveLength(1);
  await advanceTimers(1);
  expect(requests).toHaveLength(2);
});

it('refetches a cached wine once for each screen that requests it', async () => {
  const requests = respondWith({ body: { iWine: 5 } });
  const first = renderWine({ iWine: 5 });
  await advanceTimers(0);
  first.unmount();
  renderWine({ iWine: 5 });
  await advanceTimers(0);
  expect(requests).toHaveLength(1);

  renderWine({ iWine: 5, shouldAlwaysFetch: true });
  await advanceTimers(0);
  act(() => void appStore.dispatch(updateWine({ iWine: 5, changes: { Wine: 'New name' } })));
  await advanceTimers(60_000);
  expect(requests).toHaveLength(2);
});

it('retries the refetch of a cached wine in the background until it succeeds', async () => {
  respondWith({ body: { iWine: 6, Wine: 'Old name' } });
  renderWine({ iWine: 6 });
  await advanceTimers(0);
  respondWith({ status: 500 });
  const { result } = renderWine({ iWine: 6, shouldAlwaysFetch: true });
  await advanceTimers(0);
  expect(result.current).toMatchObject({ loading: false, hasFetched: true, hasLoaded: false });

  const requests = respondWith({ body: { iWine: 6, Wine: 'New name' } });
  await advanceTimers(999);
  expect(requests).toHaveLength(0);
  act(() => jest.advanceTimersByTime(1));
  expect(result.current.loading).toBe(false);
  await advanceTimers(60_000);
  expect(requests).toHaveLength(1);
  expect(result.current).toMatchObject({ wine: { Wine: 'New name' }, hasLoaded: true });
});
