import { act, screen } from '@testing-library/react-native';
import { router, useLocalSearchParams } from 'expo-router';

import { mockApi, type MockResponse } from '@/api/testing/mockApi';
import { Button } from '@/design-system/buttons/Button';
import { openScreens, press } from '@/design-system/testing/openScreens';
import { flushTimers } from '@/design-system/testing/timers';
import { useNonSerializablePropsContext } from '@/navigation/NonSerializablePropsProvider';
import { verifyEmailThunk } from '@/store/members/profileThunks';
import { verifyEmailOnce } from '@/store/members/verifyEmailOnce';
import { selectEmailVerificationToken, setEmailVerificationToken } from '@/store/session/authSlice';
import { appStore } from '@/store/testing/appStore';

import { BottomSheetPrompt } from './prompt/BottomSheetPrompt';
import { serializeParams } from './prompt/serializeParams';
import { LeaveAReviewPromptSheet } from './reviewPrompt/LeaveAReviewPromptSheet';

jest.unmock('@/navigation/opening/openRoute');

/** Mock of the sheet that asks about one wine. */
function WhatDidYouThink() {
  const { propsStoreId } = useLocalSearchParams<{ propsStoreId: string }>();
  const { claimWhatDidYouThinkSheetProps } = useNonSerializablePropsContext();
  const finish = (isReviewed: boolean) => claimWhatDidYouThinkSheetProps(propsStoreId)?.handleNavigateBack(isReviewed);
  return (
    <>
      <Button label="Reviewed" onPress={() => finish(true)} />
      <Button label="Not reviewed" onPress={() => finish(false)} />
    </>
  );
}

const screens = {
  home: () => null,
  search: () => null,
  bottomSheetPrompt: BottomSheetPrompt,
  leaveAReviewPromptSheet: LeaveAReviewPromptSheet,
  whatDidYouThinkSheet: WhatDidYouThink,
  'wine.asp': () => null,
};

async function openOverHome(route: string, params: Record<string, string>) {
  const app = await openScreens(screens, appStore);
  act(() => router.push(`/${route}?${new URLSearchParams(params)}` as never));
  await flushTimers();
  return app;
}

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
});

it('keeps strings, numbers and arrays of them, and serializes everything else as JSON', () => {
  const plain = { text: 'a', number: 1, list: ['a', 2], empty: [], absent: undefined };
  expect(serializeParams({ ...plain, yes: true, none: null, record: { a: 1 }, mixed: [1, null] })).toEqual({
    ...plain,
    yes: 'true',
    none: 'null',
    record: '{"a":1}',
    mixed: '[1,null]',
  });
});

describe('the prompt', () => {
  const texts = { title: 'Search?', confirmLabel: 'Yes', cancelLabel: 'No' };

  it.each([
    ['Yes', '/search', { query: 'Quill & co', years: '1,2' }],
    ['No', '/home', {}],
  ])('after "%s", opens %s', async (label, path, params) => {
    const confirmScreenParams = JSON.stringify({ query: 'Quill & co', years: [1, 2], screen: 'home' });
    const app = await openOverHome('bottomSheetPrompt', { ...texts, confirmScreen: 'search', confirmScreenParams });
    await press(label);
    expect(app.getPathname()).toBe(path);
    expect(app.getSearchParams()).toMatchObject(params);
    expect(app.getSearchParams()).not.toHaveProperty('screen');
  });

  it('can also open a link of the app', async () => {
    const confirmScreenParams = JSON.stringify({ iWine: 5 });
    const app = await openOverHome('bottomSheetPrompt', { ...texts, confirmScreen: 'wine.asp', confirmScreenParams });
    await press('Yes');
    expect(app.getPathnameWithParams()).toBe('/wine.asp?iWine=5');
  });

  it.each([
    { confirmScreen: 'https://example.com/search' },
    { confirmScreen: '//example.com/search' },
    { confirmScreen: 'search', confirmScreenParams: 'no JSON' },
  ] as Record<string, string>[])('shows nothing when opened with %j', async (params) => {
    await openOverHome('bottomSheetPrompt', { ...texts, ...params });
    expect(screen.queryByText('Yes')).toBeNull();
  });
});

it('removes each drunk wine from the list once it has been reviewed, and closes after the last', async () => {
  mockApi(({ request }) => {
    const iWine = Number(request.split('/').at(-1));
    return { status: 200, body: { iWine, Wine: `Wine ${iWine}`, Vintage: 2015 } };
  });
  const bottles = JSON.stringify([{ iWine: 5, iBottle: 51 }, null, { iWine: 6, iBottle: 61 }]);
  const app = await openOverHome('leaveAReviewPromptSheet', { wineIds: '[5,6,5]', bottles });

  await press(screen.getAllByText('2015 Wine 5')[0]!);
  expect(app.getSearchParams()).toMatchObject({ wineId: '5', iBottles: '51' });
  await press('Not reviewed');
  expect(screen.getAllByText('2015 Wine 5')).toHaveLength(2);

  await press(screen.getAllByText('2015 Wine 5')[0]!);
  await press('Reviewed');
  expect(screen.queryByText('2015 Wine 5')).toBeNull();

  await press('2015 Wine 6');
  await press('Reviewed');
  expect(app.getPathname()).toBe('/home');
});

it.each<[string, MockResponse, boolean, number]>([
  ['only once when it is accepted', { status: 200, body: {} }, true, 1],
  ['only once when it is rejected', { status: 400 }, false, 1],
  ['again after a server error', { status: 503 }, false, 2],
])('sends a token %s, and then removes it', async (token, response, isVerified, times) => {
  const requests = mockApi(() => response);
  appStore.dispatch(setEmailVerificationToken(token));
  const outcomes = [appStore.dispatch(verifyEmailOnce(token)), appStore.dispatch(verifyEmailOnce(token))];
  expect(await Promise.all(outcomes)).toEqual([isVerified, isVerified]);
  expect(await appStore.dispatch(verifyEmailOnce(token))).toBe(isVerified);
  expect(requests).toHaveLength(times);
  expect(selectEmailVerificationToken(appStore.getState())).toBeUndefined();
});

it('shows an address as verified when the page with its used token is reloaded', async () => {
  const requests = mockApi(() => ({ status: 400 }));
  appStore.dispatch(verifyEmailThunk.fulfilled(undefined, 'before the restart', 'used'));
  expect(await appStore.dispatch(verifyEmailOnce('used'))).toBe(true);
  expect(requests).toHaveLength(0);
});
