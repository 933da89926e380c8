import { act, fireEvent, screen } from '@testing-library/react-native';

import { mockApi } from '@/api/testing/mockApi';
import { renderWith } from '@/design-system/testing/renderWith';
import { openExternalUrl } from '@/platform/openExternalUrl';
import { storeReviewPrompt } from '@/platform/storeReview';
import { FRILL_URL } from '@/platform/webUrls';
import { appStore } from '@/store/testing/appStore';
import type { createMemoryStores } from '@/store/testing/memoryStores';
import { millisPerDay } from '@/utils/isoDates';

import { StoreReview } from './StoreReview';

jest.mock('@/navigation/currentRoute/useReadRoute', () => ({ useReadRoute: () => () => ({ pathName: '/home' }) }));
jest.mock('@/platform/storage/keyValueStore', () =>
  jest
    .requireActual<{ createMemoryStores: typeof createMemoryStores }>('@/store/testing/memoryStores')
    .createMemoryStores(),
);
jest.mock('@/platform/openExternalUrl', () => ({ openExternalUrl: jest.fn() }));
jest.mock('@/platform/storeReview', () => ({
  storeReviewPrompt: { isAvailable: jest.fn(), canAct: async () => true, show: jest.fn() },
}));

const { rows } = jest.requireMock<ReturnType<typeof createMemoryStores>>('@/platform/storage/keyValueStore');
const isAvailable = jest.mocked(storeReviewPrompt.isAvailable);
const START = Date.UTC(2026, 0, 31);

/** Opens the screen this many days after the first start, and waits out the delay before the question. */
async function openAfter(days: number) {
  jest.setSystemTime(START + days * millisPerDay);
  const { unmount } = renderWith(appStore, <StoreReview />);
  await act(() => jest.advanceTimersByTimeAsync(5900));
  expect(screen.queryByText('Enjoying Quorvel?')).toBeNull();
  await act(() => jest.advanceTimersByTimeAsync(200));
  return { isShown: !!screen.queryByText('Enjoying Quorvel?'), unmount };
}

const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)));

beforeEach(() => {
  jest.useFakeTimers();
  isAvailable.mockResolvedValue(true);
  rows.clear();
});
afterEach(() => jest.useRealTimers());

it('asks once for all scheduled dates that have passed since the last question', async () => {
  const shownDays: number[] = [];
  for (const day of [0, 3, 40, 41, 95, 400, 401]) {
    const { isShown, unmount } = await openAfter(day);
    if (isShown) shownDays.push(day);
    unmount();
  }
  expect(shownDays).toEqual([40, 95, 400]);
});

it('replaces an unreadable schedule, and creates none if there is no app store', async () => {
  isAvailable.mockResolvedValue(false);
  (await openAfter(0)).unmount();
  expect(rows.size).toBe(0);

  isAvailable.mockResolvedValue(true);
  rows.set('storeReview', '{"4":{"time":"soon"}}');
  const { isShown } = await openAfter(10);
  expect(isShown).toBe(false);
  expect(JSON.parse(rows.get('storeReview')!)).toMatchObject({
    4: { time: START + 14 * millisPerDay, viewed: false },
    364: { time: START + 374 * millisPerDay, viewed: false },
  });
});

it('sends those who like the app to the store, and the others to the feedback board', async () => {
  (await openAfter(0)).unmount();
  const { unmount } = await openAfter(5);
  await press("Yes, it's great!");
  expect(storeReviewPrompt.show).toHaveBeenCalledTimes(1);
  unmount();

  await openAfter(35);
  await press('Not really');
  mockApi(() => ({ status: 200, body: {} }));
  await press('Give Feedback');
  expect(openExternalUrl).toHaveBeenCalledWith(FRILL_URL);
  expect(screen.queryByText('How can we improve?')).toBeNull();
});
