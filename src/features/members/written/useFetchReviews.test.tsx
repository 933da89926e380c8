import { act, renderHook } from '@testing-library/react-native';

import { respondManually, mockApi } from '@/api/testing/mockApi';
import { wrapWith } from '@/design-system/testing/renderWith';
import { flushTimers } from '@/design-system/testing/timers';
import { deleteMyReviewThunk } from '@/store/notes/noteThunks';
import { resetReviews, reviewsSlice, upsertReviews } from '@/store/notes/reviewsSlice';
import { startSlices } from '@/store/testing/startSlices';

import { useFetchReviews } from './useFetchReviews';

const ANN = 4;
const note = (iNote: number) => ({
  iNote,
  iWine: 5,
  iUser: ANN,
  Name: 'Ann',
  TastingNotes: `Note ${iNote}`,
  Wine: 'Quill',
  TastingDate: `2024-01-01T00:00:${String(99 - iNote)}`,
  Defective: false,
  AllowComments: true,
  Helpful: false,
  Votes: 0,
  Comments: 0,
});
const page = (ids: number[], Rows = ids.length) => ({ body: { Results: ids.map(note), Summary: { Rows } } });

let store: ReturnType<typeof startSlices>;
const open = (text = '') =>
  renderHook((query: string) => useFetchReviews(ANN, query), { initialProps: text, wrapper: wrapWith(store) });
const getIds = ({ current }: { current: ReturnType<typeof useFetchReviews> }) =>
  current.reviews.map(({ iNote }) => iNote);

jest.useFakeTimers();

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  store = startSlices({ reviews: reviewsSlice.reducer });
});

it('skips no review after one of the first page was deleted', async () => {
  let written = Array.from({ length: 52 }, (_, index) => index + 1);
  const requests = mockApi(({ query }) => {
    const { offset, limit } = query as { offset: number; limit: number };
    return { status: 200, ...page(written.slice(offset, offset + limit), written.length) };
  });
  const { result } = open();
  await flushTimers();
  written = written.filter((iNote) => iNote !== 7);
  act(() => void store.dispatch(deleteMyReviewThunk.fulfilled({ noteId: 7 }, '', { wineId: 5, noteId: 7 })));
  act(() => result.current.fetchNextReview());
  await flushTimers();
  expect(getIds(result)).toEqual(written);

  act(() => result.current.fetchNextReview());
  await flushTimers();
  expect(requests).toHaveLength(2);
});

it('computes the next offset from the received rows, including duplicates', async () => {
  const rows = [1, 1, ...Array.from({ length: 50 }, (_, index) => index + 2)];
  const requests = mockApi(({ query }) => {
    const { offset, limit } = query as { offset: number; limit: number };
    return { status: 200, ...page(rows.slice(offset, offset + limit), rows.length) };
  });
  const { result } = open();
  await flushTimers();
  const reachEnd = async () => {
    act(() => result.current.fetchNextReview());
    await flushTimers();
  };
  await reachEnd();
  await reachEnd();
  expect(getIds(result)).toEqual(rows.slice(1));
  expect(requests.map(({ query }) => (query as { offset: number }).offset)).toEqual([0, 50]);
});

it('shows only its own pages, keeps them current, and refetches them once the store has dropped them', async () => {
  const requests = mockApi(() => ({ status: 200, ...page([1]) }));
  const { result } = open();
  await flushTimers();
  const { Wine, ...nameless } = note(2);
  act(() => void store.dispatch(upsertReviews([{ ...note(1), Wine: '', TastingNotes: 'Better' }, nameless])));
  expect(result.current.reviews).toEqual([{ ...note(1), TastingNotes: 'Better' }]);

  act(() => result.current.reloadIfEvicted());
  expect(requests).toHaveLength(1);
  act(() => void store.dispatch(resetReviews()));
  act(() => result.current.reloadIfEvicted());
  await flushTimers();
  expect(requests).toHaveLength(2);
});

it('ignores stale search responses', async () => {
  const respond = respondManually();
  const { result, rerender } = open('first');
  rerender('second');
  await act(() => respond(1, page([2])));
  await flushTimers();
  await act(() => respond(0, page([1])));
  await flushTimers();
  expect(getIds(result)).toEqual([2]);
});

it('keeps the loaded reviews when the next page fails, and recovers after a retry', async () => {
  let response: object = { status: 200, body: {} };
  mockApi(() => response);
  const { result } = open();
  await flushTimers();
  expect(result.current).toMatchObject({ error: true, loading: false });

  response = { status: 200, ...page([1], 9) };
  act(() => result.current.reload());
  await flushTimers();
  expect(result.current.error).toBe(false);
  response = { status: 500 };
  act(() => result.current.fetchNextReview());
  await flushTimers();
  expect(getIds(result)).toEqual([1]);

  response = { status: 200, ...page([2], 2) };
  // Sends no request: a list at its end would retry in a loop.
  act(() => result.current.fetchNextReview());
  await flushTimers();
  expect(getIds(result)).toEqual([1]);
  act(() => result.current.retry());
  await flushTimers();
  expect(getIds(result)).toEqual([1, 2]);
});
