import { act } from '@testing-library/react-native';
import { router, Stack, useNavigationContainerRef } from 'expo-router';
import { StackActions, type NavigationState } from 'expo-router/react-navigation';
import { renderRouter } from 'expo-router/testing-library';
import { useEffect } from 'react';

import { useBackSwipe } from '.';

const onSwipe = jest.fn<boolean, []>();
let navigation: ReturnType<typeof useNavigationContainerRef>;

function Root() {
  const container = useNavigationContainerRef();
  useEffect(() => {
    navigation = container;
  }, [container]);
  return <Stack />;
}

function Form() {
  useBackSwipe(onSwipe);
  return null;
}

const Screen = () => null;

const tree = {
  _layout: Root,
  home: Screen,
  wine: Screen,
  'bottles/_layout': { default: () => <Stack />, unstable_settings: { anchor: 'index' } },
  'bottles/index': Screen,
  'bottles/edit': Form,
};

/** Dispatches what the native stack does after a swipe, even if it has kept the screen. */
function swipe(stack: NavigationState) {
  const { key } = stack.routes[stack.index]!;
  act(() => navigation.dispatch({ ...StackActions.pop(1), source: key, target: stack.key }));
}

const getStack = () => navigation.getRootState().routes[0]!.state as NavigationState;
const getInnerStack = () => getStack().routes.at(-1)!.state as NavigationState;

it.each([
  ['the form alone', ['/bottles', '/bottles/edit'], getInnerStack, '/bottles'],
  ['the stack that contains the form', ['/bottles/edit'], getStack, '/home'],
])('asks before a swipe that would close %s', (_, steps, findStack, behind) => {
  const app = renderRouter(tree, { initialUrl: '/home' });
  for (const step of steps) act(() => router.push(step));
  onSwipe.mockReturnValueOnce(true);
  swipe(findStack());
  expect(onSwipe).toHaveBeenCalledTimes(1);
  expect(app.getPathname()).toBe('/bottles/edit');

  onSwipe.mockReturnValueOnce(false);
  swipe(findStack());
  expect(app.getPathname()).toBe(behind);
});

it.each([
  ['going back', () => router.back(), '/home'],
  ['replacing the screen', () => router.replace('/wine'), '/wine'],
  ['returning to a screen below', () => router.dismissTo('/home'), '/home'],
  [
    'closing the screens above another one',
    () => navigation.dispatch({ ...StackActions.pop(1), target: getStack().key }),
    '/home',
  ],
])('allows %s without asking', (_, leave, expected) => {
  const app = renderRouter(tree, { initialUrl: '/home' });
  act(() => router.push('/bottles/edit'));
  act(leave);
  expect(app.getPathname()).toBe(expected);
  expect(onSwipe).not.toHaveBeenCalled();
});
