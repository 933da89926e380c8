import { act } from '@testing-library/react-native';
import { router, Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { useEffect } from 'react';

import { flushTimers } from '@/design-system/testing/timers';

import { useIsScreenFocused } from '../currentRoute/useIsScreenFocused';
import { usePrerender } from './usePrerender';

const events: string[] = [];

function List() {
  usePrerender('details');
  return null;
}

function Details() {
  const isFocused = useIsScreenFocused();
  useEffect(() => void events.push(isFocused ? 'opened' : 'rendered'), [isFocused]);
  useEffect(() => () => void events.push('unmounted'), []);
  return null;
}

it('prerenders the next screen, and unmounts it when another one opens', async () => {
  renderRouter({ _layout: () => <Stack />, list: List, details: Details, other: () => null }, { initialUrl: '/list' });
  await flushTimers();
  act(() => router.push('/other'));
  expect(events.splice(0)).toEqual(['rendered', 'unmounted']);

  act(() => router.back());
  await flushTimers();
  act(() => router.navigate('/details'));
  expect(events).toEqual(['rendered', 'opened']);
});
