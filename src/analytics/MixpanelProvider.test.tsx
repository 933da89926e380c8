import { configureStore } from '@reduxjs/toolkit';
import { act, render, renderHook } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Provider } from 'react-redux';

import { ACTIONS, CATEGORIES, CONTAINER_NAME, ENTITY, EVENTS } from '@/constants/analytics';
import { sentRecords } from '@/platform/reports/sentRecords';

import type { AnalyticsMeta } from './AnalyticsMeta';
import { MixpanelProvider, useMixpanel } from './MixpanelProvider';

jest.unmock('@/analytics/MixpanelProvider');

const member = (iUser?: number, Email = 'ann@cellar.example') => ({ iUser, Email, Name: 'ann', FullName: 'Ann Lee' });

type Track = ReturnType<typeof useMixpanel>['track'];

function show(profile: object, whileStarting?: (track: Track) => void) {
  const store = configureStore({
    reducer: (state: object = { users: { myProfile: profile } }, action) =>
      action.type === 'profile' ? { users: { myProfile: (action as unknown as { profile: object }).profile } } : state,
  });
  let track!: Track;
  function Child() {
    const analytics = useMixpanel();
    useEffect(() => {
      track = analytics.track;
    });
    return null;
  }
  render(
    <Provider store={store}>
      <MixpanelProvider>
        <Child />
      </MixpanelProvider>
    </Provider>,
  );
  whileStarting?.(track);
  act(() => jest.runAllTimers());
  return {
    track: (event: string, properties?: AnalyticsMeta) => track(event, properties),
    setProfile: (next: object) => act(() => void store.dispatch({ type: 'profile', profile: next })),
  };
}

const sent = () => sentRecords.map(({ operation, details }) => [operation, ...details]);

beforeEach(() => {
  jest.useFakeTimers();
  sentRecords.length = 0;
});

afterEach(() => jest.useRealTimers());

it('queues events until there is a client, and sends them after identifying the member', () => {
  show(member(123), (track) => {
    track('First');
    track('Second');
    expect(sent()).toEqual([]);
  });
  expect(sent().map(([operation, detail]) => [operation, detail])).toEqual([
    ['user', '123'],
    ['identify', '123'],
    ['people', '$iterable_user_id'],
    ['people', '$email'],
    ['people', '$name'],
    ['track', 'first'],
    ['track', 'second'],
  ]);
});

it('lower-cases some properties, and keeps the others unchanged', () => {
  const { track } = show(member());
  track(EVENTS.REFRESH_TOKEN_FAILED, {
    category: CATEGORIES.LIST_ITEM,
    action: ACTIONS.SWIPE_OPEN,
    entity: ENTITY.BACK,
    container_name: CONTAINER_NAME.REPORT_SHEET.toUpperCase(),
    label: 'Bottle Selections',
    screen_name: '',
  });
  expect(sent()).toEqual([
    [
      'track',
      'get new access token using refresh token failed',
      {
        category: 'list item',
        action: 'Swipe Open',
        entity: 'Back',
        container_name: 'report sheet',
        label: 'Bottle Selections',
        screen_name: '',
      },
    ],
  ]);
});

it.each([
  ['wine/details', 'wine details'],
  ['/bottles', 'my bottles'],
  ['auth/portal', 'landing screen'],
  ['cellarChat', 'cellar chat'],
  ['/cellarChat', '/cellar chat'],
  ['welcome', 'welcome'],
])('reports the screen %s as "%s"', (screen_name, reported) => {
  show(member()).track(EVENTS.PRESS, { screen_name });
  expect(sent()).toEqual([['track', 'press', { screen_name: reported }]]);
});

it('identifies each member once', () => {
  const identity = (id: number) => [
    ['user', String(id), 'ann@cellar.example', 'ann'],
    ['identify', String(id)],
    ['people', '$iterable_user_id', id],
    ['people', '$email', 'ann@cellar.example'],
    ['people', '$name', 'Ann Lee'],
  ];
  const { setProfile } = show(member(123));
  expect(sent()).toEqual(identity(123));
  setProfile(member(123, 'new@cellar.example'));
  setProfile(member(undefined));
  expect(sent()).toEqual(identity(123));
  setProfile(member(456));
  expect(sent()).toEqual([...identity(123), ...identity(456)]);
});

it('throws outside the provider', () => {
  jest.spyOn(console, 'error').mockImplementation();
  expect(() => renderHook(useMixpanel)).toThrow('useMixPanel must be used within a MixPanel Provider');
});
