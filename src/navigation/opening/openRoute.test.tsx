import { act } from '@testing-library/react-native';
import { router, Stack, type Href } from 'expo-router';
import { Tabs } from 'expo-router/js-tabs';
import { renderRouter } from 'expo-router/testing-library';
import { readdirSync } from 'node:fs';
import { useEffect } from 'react';

import { ROUTES } from '@/constants/routes';

import { isInTabs, useOpenRoute, type OpenRoute } from './openRoute';
import { toPath } from './toPath';
import { useGoBack } from './useGoBack';

jest.unmock('@/navigation/opening/openRoute');
jest.unmock('@/navigation/opening/queueNavigation');

let openRoute: OpenRoute;
let goBack: () => void;

function Root() {
  const [open, back] = [useOpenRoute(), useGoBack()];
  useEffect(() => {
    openRoute = open;
    goBack = back;
  });
  return <Stack />;
}

const Screen = () => null;
const TabsLayout = () => (
  <Tabs>
    <Tabs.Screen name="(home)" initialParams={{ pop: true }} />
    <Tabs.Screen name="(collection)" initialParams={{ pop: true }} />
  </Tabs>
);

const tree = {
  _layout: Root,
  '(tabs)/_layout': TabsLayout,
  '(tabs)/(home)/_layout': { default: () => <Stack />, unstable_settings: { anchor: 'home' } },
  '(tabs)/(home)/home': Screen,
  '(tabs)/(home)/inAppMessages': Screen,
  '(tabs)/(collection)/_layout': { default: () => <Stack />, unstable_settings: { anchor: 'landing' } },
  '(tabs)/(collection)/landing': Screen,
  '(tabs)/(collection)/scope': Screen,
  'wine/_layout': () => <Stack />,
  'wine/details': Screen,
  'wine/reviews': Screen,
  'wine/photos': Screen,
  'user/_layout': () => <Stack />,
  'user/profile': Screen,
  'user/social': Screen,
};

/** Runs the steps, then goes back as far as possible, and returns the paths from the last screen to the first. */
function visit(start: string, steps: (() => void)[]) {
  const app = renderRouter(tree, { initialUrl: start });
  for (const step of steps) {
    act(step);
    act(() => jest.runAllTimers());
  }
  const getPath = () => app.getPathnameWithParams().replace(/[?&](pop|initial)=\w+/g, '');
  const paths = [getPath()];
  while (router.canGoBack() && paths.length < 10) {
    act(() => router.back());
    paths.push(getPath());
  }
  return paths;
}

const push = (path: string) => () => router.push(path as Href);
const open =
  (...request: Parameters<OpenRoute>) =>
  () =>
    openRoute(...request);

it.each([
  ['opens a new screen', '/home', [open('wine/details', { wineId: '1' })], ['/wine/details?wineId=1', '/home']],
  [
    'goes back to a mounted screen with new parameters',
    '/home',
    [
      push('/wine/details?wineId=1'),
      push('/wine/details?wineId=2'),
      push('/wine/photos'),
      open('wine/details', { wineId: '1', tab: 'notes' }),
    ],
    ['/wine/details?wineId=1&tab=notes', '/home'],
  ],
  [
    'keeps the pages of one wine below those of another',
    '/home',
    [push('/wine/details?wineId=1'), push('/wine/reviews?wineId=1'), open('wine/details', { wineId: '2' })],
    ['/wine/details?wineId=2', '/wine/reviews?wineId=1', '/wine/details?wineId=1', '/home'],
  ],
  [
    'changes the wine of the current page',
    '/home',
    [push('/wine/details?wineId=1'), open('wine/details', { wineId: '2' })],
    ['/wine/details?wineId=2', '/home'],
  ],
  [
    'keeps the params of a mounted screen when there are no new ones',
    '/home',
    [push('/wine/details?wineId=1'), push('/wine/reviews'), open('wine/details', undefined, 'dismissTo')],
    ['/wine/details?wineId=1', '/home'],
  ],
  [
    'keeps the history from one member to the next',
    '/home',
    [open('user/social', { userId: '1' }), open('user/profile', { userId: '2' }), open('user/social', { userId: '2' })],
    ['/user/social?userId=2', '/user/profile?userId=2', '/user/social?userId=1', '/home'],
  ],
  [
    'opens a second copy of a mounted screen with "push"',
    '/home',
    [
      push('/wine/reviews?wineId=1'),
      open('user/profile', { userId: '1' }),
      open('wine/reviews', { wineId: '2' }, 'push'),
    ],
    ['/wine/reviews?wineId=2', '/user/profile?userId=1', '/wine/reviews?wineId=1', '/home'],
  ],
  ['opens no URL of another host', '/home', [open('/evil.example/login', {}, 'dismissTo')], ['/home']],
  [
    'goes back to a mounted tab screen',
    '/home',
    [push('/inAppMessages'), push('/wine/details'), open('home')],
    ['/home'],
  ],
  [
    'closes the pages above the tabs before it opens a tab screen',
    '/home',
    [push('/wine/details'), push('/wine/reviews'), open('scope')],
    ['/scope', '/landing', '/home'],
  ],
  [
    'opens a screen after another one that closes during the same event',
    '/home',
    [push('/inAppMessages'), push('/wine/details'), () => [goBack(), openRoute('scope')]],
    ['/scope', '/landing', '/inAppMessages', '/home'],
  ],
  [
    'replaces the current screen',
    '/home',
    [push('/wine/details'), open('wine/photos', {}, 'dismissTo')],
    ['/wine/photos', '/home'],
  ],
])('%s', (_, start, steps, paths) => {
  expect(visit(start, steps)).toEqual(paths);
});

it('recognises the screens that are in exactly one of the tabs', () => {
  const files = readdirSync('src/app/(authed)/(content)/(tabs)', { recursive: true, encoding: 'utf8' });
  const screens = files.filter((file) => !file.includes(',')).map((file) => file.replace(/\.tsx$/, '').split(/[\\/]/));
  const names = new Set(screens.map(toPath));
  expect(Object.values(ROUTES).filter(isInTabs)).toEqual(Object.values(ROUTES).filter((name) => names.has(name)));
});
