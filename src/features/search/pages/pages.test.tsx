import { act, fireEvent, renderHook, screen, within } from '@testing-library/react-native';

import { track } from '@/analytics/testing/track';
import { mockApi, type MockResponse } from '@/api/testing/mockApi';
import { renderWith, wrapWith } from '@/design-system/testing/renderWith';
import { flushTimers } from '@/design-system/testing/timers';
import { fetchMyReviewsThunk } from '@/store/notes/noteThunks';
import { clearResults, setSearchQuery } from '@/store/search/searchSlice';
import { appStore } from '@/store/testing/appStore';

import { SearchMembers } from '../members/SearchMembers';
import { useSearchMembers } from '../members/useSearchMembers';
import { SearchReviews } from '../reviews/SearchReviews';

jest.mock('expo-router', () => ({
  useNavigationContainerRef: () => ({ getRootState: () => undefined }),
  usePathname: () => '/search',
  useRouter: () => ({}),
}));

const { dispatch } = appStore;

/** Responds with that many members, with or without a summary. */
const respondWithMembers = (count: number, Summary?: { Rows: number }) =>
  mockApi(({ query }) => {
    const { offset } = query as { offset: number };
    const length = Math.max(0, Math.min(count - offset, 50));
    return { status: 200, body: { Results: Array.from({ length }, (_, i) => ({ iUser: offset + i + 1 })), Summary } };
  });

const offsets = (requests: ReturnType<typeof mockApi>) =>
  requests.map(({ query }) => (query as { offset: number }).offset);

const openMembers = async (query = 'a & b') => {
  const { result } = renderHook(() => useSearchMembers({ query }), { wrapper: wrapWith(appStore) });
  await flushTimers();
  return result;
};

// Otherwise lists would update outside of `act`.
jest.useFakeTimers();

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  dispatch(clearResults());
});

it.each([
  ['fewer than a page', 49, { Rows: 49 }, [0]],
  ['a full page', 50, { Rows: 50 }, [0]],
  ['several pages', 120, { Rows: 120 }, [0, 50, 100]],
  ['an unknown number', 50, undefined, [0]],
])('fetches pages as long as there are more: %s', async (_, count, summary, expected) => {
  const requests = respondWithMembers(count, summary);
  const result = await openMembers();
  for (let end = 0; end < 4; end++) {
    act(() => {
      result.current.onEndReached();
      result.current.onEndReached();
    });
    await flushTimers();
  }
  expect(offsets(requests)).toEqual(expected);
  expect(requests[0]!.query).toMatchObject({ q: 'a & b', limit: 50 });
  expect(result.current.members).toHaveLength(count);
});

it('refetches a failed page only when the member retries', async () => {
  const requests = respondWithMembers(120, { Rows: 120 });
  const result = await openMembers();
  const failed = mockApi(() => ({ status: 500 }));
  act(() => result.current.onEndReached());
  await flushTimers();
  act(() => result.current.onEndReached());
  await flushTimers();
  expect([offsets(requests), offsets(failed), result.current.requestStatus]).toEqual([[0], [50], 'failed']);

  const retried = respondWithMembers(120, { Rows: 120 });
  act(() => void result.current.fetchNextPage());
  await flushTimers();
  expect(offsets(retried)).toEqual([50]);
  expect(result.current.members).toHaveLength(100);
});

it('sends no request without a text, which would return everybody', async () => {
  const requests = respondWithMembers(50);
  renderWith(appStore, <SearchMembers />);
  await flushTimers();
  expect(screen.getByText('Invite a Friend')).toBeVisible();
  expect(requests).toEqual([]);
});

it('shows the public details of each member, and skips only malformed rows', async () => {
  const Results = [
    null,
    { Name: 'nobody' },
    {
      iUser: 1,
      Name: 'ada',
      City: 'Porto',
      Country: 'Portugal',
      Bottles: '2500',
      Notes: 0,
      iFavorite: 9,
      iFollower: 9,
    },
    {
      iUser: 2,
      Name: 'bea',
      Bottles: 300,
      Notes: 12,
      fHideBottleCount: 1,
      iBuddyGiven: 9,
      iBuddyReceived: 9,
      iFavorite: 9,
    },
    { iUser: 3, Name: 'cleo', Bottles: 300, fHideBottleCount: 1, iFollower: 9 },
  ];
  mockApi(() => ({ status: 200, body: { Results, Summary: { Rows: 5 } } }));
  dispatch(setSearchQuery('a'));
  renderWith(appStore, <SearchMembers />);
  await flushTimers();
  for (const text of [
    '2.5K Collection • 0 Reviews',
    'Porto, Portugal',
    'Following',
    '12 Reviews',
    'Friend',
    'Follower',
  ]) {
    expect(screen.getByText(text)).toBeVisible();
  }
  expect(screen.queryByText('nobody')).toBeNull();
});

describe('reviews', () => {
  const note = {
    iWine: 5,
    iUser: 1,
    TastingNotes: 'Smoky',
    Votes: 2,
    Comments: 0,
    Helpful: false,
    AllowComments: true,
  };
  const Results = [
    { ...note, iNote: 1, Name: 'old', TastingDate: '2023-05-01' },
    { ...note, iNote: 2, Name: 'undated' },
    { ...note, iNote: 3, Name: 'new', TastingDate: '2024-01-15' },
  ];
  const open = async (response: MockResponse) => {
    const requests = mockApi(({ request }) =>
      request.startsWith('get /search') ? response : { status: 200, body: {} },
    );
    dispatch(setSearchQuery('smoky'));
    renderWith(appStore, <SearchReviews />);
    await flushTimers();
    return requests;
  };

  it('are sorted by tasting date, and keep a vote when other lists replace them in the store', async () => {
    await open({ status: 200, body: { Results, Summary: { Rows: 3 } } });
    expect(screen.getAllByText(/old|undated|new/).flatMap((name) => name.props.children as string)).toEqual([
      'undated',
      'new',
      'old',
    ]);
    const [votes] = screen.getAllByTestId('vote');
    fireEvent.press(votes!);
    await flushTimers();
    expect(within(screen.getAllByTestId('vote')[0]!).getByText('3')).toBeVisible();
    await act(() => dispatch(fetchMyReviewsThunk()));
    expect(within(screen.getAllByTestId('vote')[0]!).getByText('3')).toBeVisible();

    fireEvent.press(screen.getAllByText('Smoky')[1]!);
    expect(track).toHaveBeenLastCalledWith(
      'press search result',
      expect.objectContaining({ tab: 'Reviews', rank: 2, iReview: 3, iWine: 5, iUser: 1 }),
    );
  });

  it.each([
    ['an error', { status: 500 }],
    ['no response', {}],
    ['a list instead of a record', { status: 200, body: [] }],
    ['an empty response', { status: 200 }],
  ])('fail to load after %s', async (_, response) => {
    await open(response);
    expect(screen.getByText('Unable to Retrieve Reviews')).toBeVisible();
  });
});
