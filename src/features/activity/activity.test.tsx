import { act, fireEvent, screen } from '@testing-library/react-native';
import { NavigationContext } from 'expo-router/react-navigation';
import { use, useState } from 'react';

import type { MemberSummary } from '@/api/records/member';
import { mockApi, type MockResponse, type SentRequest } from '@/api/testing/mockApi';
import { BottleState } from '@/constants/bottles';
import { openScreens, press } from '@/design-system/testing/openScreens';
import { flushTimers } from '@/design-system/testing/timers';
import { activitiesSlice } from '@/store/activity/activitiesSlice';
import { cellarSlice } from '@/store/collection/cellarSlice';
import { fetchPurchasedThunk, type LoadedBottles } from '@/store/collection/cellarThunks';
import { fetchMyFollowingThunk, muteUserThunk, unfollowUserThunk } from '@/store/members/connectionThunks';
import { userProfile } from '@/store/members/userProfileSlice';
import { userSlice } from '@/store/members/usersSlice';
import { sendMessage } from '@/store/messages/sendMessage';
import { preferencesSlice } from '@/store/preferences/preferencesSlice';
import { startSlices } from '@/store/testing/startSlices';

import { Activity } from './Activity';

jest.mock('@/store/messages/sendMessage');
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () =>
  jest.requireActual('@/design-system/testing/tallList'),
);

const FOLLOWING = '/activityLanding?initialTab=Following_Activity_Feed';

const NO_POSTS = "Follow your community's activity";

let store: ReturnType<typeof startSlices>;
let requests: SentRequest[];
let responses: Record<'reviews' | 'social', MockResponse>;

const open = (initialUrl = '/activityLanding') => openScreens({ activityLanding: Activity }, store, initialUrl);
/** Requests of the feeds since the last call. */
const getRequests = () =>
  requests.splice(0).flatMap(({ request, body }) => {
    const feed = request.split('post /my/activity/')[1];
    return feed ? [`${feed} since ${JSON.parse(String(body)).beginDate}`] : [];
  });

/** Loads bottles, each of a different wine. */
const loadBottles = async (count: number) => {
  const Results = Array.from({ length: count }, (_, index) => ({
    iBottle: index + 1,
    iWine: index + 1,
    bottleState: BottleState.IN_MY_CELLAR,
  }));
  act(() => void store.dispatch(fetchPurchasedThunk.fulfilled({ Results } as unknown as LoadedBottles, '')));
  await flushTimers();
};
const follow = async (count: number) => {
  const members = Array.from({ length: count }, (_, index) => ({ iUser: index + 1, Name: 'Ada' }) as MemberSummary);
  act(() => void store.dispatch(fetchMyFollowingThunk.fulfilled(members, '')));
  await flushTimers();
};

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2024, 4, 10, 12) });
  jest.spyOn(console, 'warn').mockImplementation();
  store = startSlices({
    activities: activitiesSlice.reducer,
    mycellar: cellarSlice.reducer,
    preferences: preferencesSlice.reducer,
    userProfile: userProfile.reducer,
    users: userSlice.reducer,
  });
  const purchase = { ObjectType: 'Purchase', iWine: 5, Wine: 'Quill', Vintage: 2015, TransactDate: '2024-05-09' };
  responses = {
    reviews: { body: [{ iNote: 1, iWine: 5, Name: 'Cleo', TastingNotes: 'Smoky' }] },
    social: { body: [{ iUser: 1, Name: 'Ada', Actions: [purchase, { ...purchase, ObjectType: 'Gift' }] }] },
  };
  requests = mockApi(({ request }) => {
    const feed = request.split('post /my/activity/')[1] as keyof typeof responses | undefined;
    return { status: 200, body: [], ...(feed && responses[feed]) };
  });
});

it('fetches notes about the wines in the cellar once the bottles have loaded', async () => {
  await open();
  expect(getRequests()).toEqual([]);
  await loadBottles(101);
  expect(getRequests()).toEqual(['reviews since 2024-05-01']);
  expect(screen.getByText('Smoky')).toBeOnTheScreen();

  await press('Following');
  expect(getRequests()).toEqual(['social since 2024-04-29']);
  expect(screen.getByText('Ada purchased')).toBeOnTheScreen();
  expect(screen.getByText('Gift')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('For You'));
  await press('Following');
  expect(getRequests()).toEqual([]);
});

it('shows members without bottles the "Following" feed, unless they have selected a tab', async () => {
  await open();
  await loadBottles(0);
  expect(getRequests()).toEqual(['reviews since 2024-04-11', 'social since 2024-04-29']);
  expect(screen.getByText('Ada purchased')).toBeVisible();
  screen.unmount();

  store.dispatch(fetchPurchasedThunk.pending(''));
  await open();
  fireEvent.press(screen.getByText('For You'));
  await loadBottles(0);
  expect(screen.queryByText('Ada purchased')).toBeNull();
});

it('updates the initial tab if bottles load between the prerender and the first focus', async () => {
  let isFocused = false;
  const listeners = new Set<() => void>();
  const Ahead = () => {
    const navigation = use(NavigationContext)!;
    const [covered] = useState(() => ({
      ...navigation,
      isFocused: () => isFocused,
      addListener: (_: string, listener: () => void) => {
        listeners.add(listener);
        return () => listeners.delete(listener);
      },
    }));
    return (
      <NavigationContext value={covered as never}>
        <Activity />
      </NavigationContext>
    );
  };
  await openScreens({ activityLanding: Ahead }, store, '/activityLanding');
  await loadBottles(0);
  await loadBottles(1);
  expect(getRequests()).toEqual([]);

  isFocused = true;
  act(() => listeners.forEach((listener) => listener()));
  await flushTimers();
  expect(getRequests()).toEqual(['reviews since 2024-04-11']);
  expect(screen.getByText('Smoky')).toBeVisible();
});

it('stays on the "For You" feed if the collection fails to load', async () => {
  await open();
  act(() => void store.dispatch(fetchPurchasedThunk.rejected(new Error(), '')));
  await flushTimers();
  expect(screen.getByText('Smoky')).toBeVisible();
  expect(getRequests()).toEqual([expect.stringContaining('reviews')]);
});

it('refetches when the number of followed members changes', async () => {
  await open(FOLLOWING);
  await follow(10);
  expect(getRequests()).toEqual(['social since 2024-04-29', 'social since 2024-05-02']);
  responses.social = {};
  act(() => void store.dispatch(unfollowUserThunk.fulfilled(10, '', { userId: 10 })));
  await flushTimers();
  expect(getRequests()).toEqual(['social since 2024-04-29']);

  await follow(1);
  responses.social = { status: 500 };
  act(() => void store.dispatch(muteUserThunk.fulfilled(1, '', { userId: 1 })));
  await flushTimers();
  expect(screen.getByText(NO_POSTS)).toBeOnTheScreen();
});

it('keeps its posts when a refresh fails, and offers a retry', async () => {
  responses.social.status = 500;
  await open(FOLLOWING);
  expect(screen.getByText('Error fetching activities')).toBeOnTheScreen();
  expect(screen.queryByText(NO_POSTS)).toBeNull();
  expect(sendMessage).not.toHaveBeenCalled();
  responses.social.status = 200;
  await press('Try Again');
  expect(screen.getByText('Ada purchased')).toBeOnTheScreen();
  responses.social.status = 500;
  await follow(3);
  expect(screen.getByText('Ada purchased')).toBeOnTheScreen();
  expect(sendMessage).toHaveBeenCalledWith({ type: 'error', message: 'Error fetching activities' });

  responses.social.status = 200;
  getRequests();
  await press('Try Again');
  expect(getRequests()).toEqual(['social since 2024-04-17']);
  expect(screen.queryByText('Try Again')).toBeNull();
});
