import { act, renderHook } from '@testing-library/react-native';

import { appStore } from '@/store/testing/appStore';
import { wrapWith } from '@/design-system/testing/renderWith';
import { answerRequests, type Answer } from '@/api/testing/answerRequests';
import { updateWine } from '@/store/wines/winesSlice';

import { useWine } from './useWine';

const wrapper = wrapWith(appStore);
const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

const renderWine = (options: Parameters<typeof useWine>[0]) =>
  renderHook((given: Parameters<typeof useWine>[0]) => useWine(given), { wrapper, initialProps: options });

const answerWith = (answer: Answer) => answerRequests(() => ({ status: 200, ...answer }));

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => jest.useRealTimers());

it('retries with exponential backoff until the wine has loaded or the screen is left', async () => {
  const sent = answerWith({ status: 500 });
  const { result, rerender, unmount } = renderWine({ iWine: 1 });
  expect(result.current.loading).toBe(true);
  const counts = [];
  for (const pause of [0, 999, 1, 2000, 4000, 8000, 16_000, 30_000, 30_000]) {
    await wait(pause);
    counts.push(sent.length);
  }
  expect(counts).toEqual([1, 1, 2, 3, 4, 5, 6, 7, 8]);

  rerender({ iWine: 2 });
  await wait(0);
  expect(sent.at(-1)?.request).toBe('get /wines/2');
  const found = answerWith({ body: { iWine: 2, LabelImages: [{ ImageUrl: '', ThumbnailUrl: 'small.jpg' }] } });
  await wait(1000);
  expect(result.current).toMatchObject({ wine: { iWine: 2 }, imageUri: 'small.jpg', loading: false });
  await wait(60_000);
  expect(found).toHaveLength(1);

  const missing = answerWith({});
  rerender({ iWine: 3 });
  await wait(0);
  unmount();
  await wait(60_000);
  expect(missing).toHaveLength(1);
});

it('backs off when the service returns another wine', async () => {
  const sent = answerWith({ body: { iWine: 8 } });
  renderWine({ iWine: 7 });
  await wait(0);
  await wait(999);
  expect(sent).toHaveLength(1);
  await wait(1);
  expect(sent).toHaveLength(2);
});

it('refetches a cached wine once for each screen that requests it', async () => {
  const sent = answerWith({ body: { iWine: 5 } });
  const first = renderWine({ iWine: 5 });
  await wait(0);
  first.unmount();
  renderWine({ iWine: 5 });
  await wait(0);
  expect(sent).toHaveLength(1);

  renderWine({ iWine: 5, shouldAlwaysFetch: true });
  await wait(0);
  act(() => void appStore.dispatch(updateWine({ iWine: 5, changes: { Wine: 'New name' } })));
  await wait(60_000);
  expect(sent).toHaveLength(2);
});

it('retries the refetch of a cached wine in the background until it succeeds', async () => {
  answerWith({ body: { iWine: 6, Wine: 'Old name' } });
  renderWine({ iWine: 6 });
  await wait(0);
  answerWith({ status: 500 });
  const { result } = renderWine({ iWine: 6, shouldAlwaysFetch: true });
  await wait(0);
  expect(result.current).toMatchObject({ loading: false, hasFetched: true, hasLoaded: false });

  const sent = answerWith({ body: { iWine: 6, Wine: 'New name' } });
  await wait(999);
  expect(sent).toHaveLength(0);
  act(() => jest.advanceTimersByTime(1));
  expect(result.current.loading).toBe(false);
  await wait(60_000);
  expect(sent).toHaveLength(1);
  expect(result.current).toMatchObject({ wine: { Wine: 'New name' }, hasLoaded: true });
});
