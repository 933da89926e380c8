import { fireEvent, screen } from '@testing-library/react-native';
import { Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import type { ComponentType } from 'react';

import type { startSlices } from '@/store/testing/startSlices';

import { flushTimers } from './timers';
import { wrapWith } from './renderWith';

/** Presses an element, or the one with this text, and lets the app settle. */
export async function press(target: string | RegExp | Parameters<typeof fireEvent.press>[0]) {
  fireEvent.press(typeof target === 'string' || target instanceof RegExp ? screen.getByText(target) : target);
  await flushTimers();
}

/** Opens an app with these screens at a URL. They are in a stack, unless a `_layout` is among them. */
export async function openScreens(
  screens: Record<string, ComponentType>,
  store: ReturnType<typeof startSlices>,
  initialUrl = '/home',
) {
  const app = renderRouter({ _layout: () => <Stack />, ...screens }, { initialUrl, wrapper: wrapWith(store) });
  await flushTimers();
  return app;
}
