import { act, fireEvent, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { getAnimatedStyle } from 'react-native-reanimated';

import type { startSlices } from '@/store/testing/startSlices';
import { track } from '@/analytics/testing/track';
import { setKeyboardHeight } from '@/platform/softKeyboard/index.web';
import { preferencesSlice, setSnackbarIdToDismiss } from '@/store/preferences/preferencesSlice';
import { logoutThunk } from '@/store/session/sessionThunks';
import { store as appStore } from '@/store/store';
import { snackbarMessage, snackbarReset, snackbarSlice, type SnackbarMessage } from '@/store/messages/snackbarSlice';

import { renderWith } from '../testing/renderWith';
import { advanceTimers } from '../testing/timers';
import { NavigationSnackbar } from './NavigationSnackbar';

let store: ReturnType<typeof startSlices>;

const send = (...messages: Partial<SnackbarMessage>[]) =>
  act(() => {
    for (const message of messages) store.dispatch(snackbarMessage(message));
    store.dispatch(snackbarReset());
  });
const shown = () => screen.queryAllByTestId(/^snackbar-.*-text$/).map(({ props }) => props.children);

beforeEach(() => {
  jest.useFakeTimers();
  const slices = { preferences: preferencesSlice.reducer, snackbar: snackbarSlice.reducer };
  ({ store } = renderWith(slices, <NavigationSnackbar />));
});
afterEach(() => jest.useRealTimers());

it('shows all messages of one tick: first those at the top, then the newest first', () => {
  send({ message: 'one' }, { message: '' }, { message: 'two' }, { message: 'offline', position: 'top' });
  expect(shown()).toEqual(['offline', 'two', 'one']);
  expect(track).toHaveBeenCalledWith('view snackbar', expect.objectContaining({ label: 'two' }));
});

it('removes messages in the order of their arrival, none before its timeout', async () => {
  const onTimeout = jest.fn();
  send({ message: 'long', timeout: 7000, onTimeout });
  await advanceTimers(1000);
  send({ message: 'short', timeout: 3000, position: 'top' });
  await advanceTimers(5999);
  expect(shown()).toEqual(['short', 'long']);
  expect(onTimeout).not.toHaveBeenCalled();
  await advanceTimers(1);
  expect(onTimeout).toHaveBeenCalledTimes(1);
  await advanceTimers(0);
  expect(shown()).toEqual([]);
});

it('keeps a separate timeout for each message with the same id', async () => {
  send({ id: 'x', message: 'one' });
  await advanceTimers(2000);
  send({ id: 'x', message: 'two' });
  await advanceTimers(1000);
  expect(shown()).toEqual(['two']);
  await advanceTimers(2000);
  expect(shown()).toEqual([]);
});

it('stacks older messages away from the edge of the window', async () => {
  send({ message: 'old' }, { message: 'new' });
  send({ message: 'old above', position: 'top' }, { message: 'new above', position: 'top' });
  await advanceTimers(600);
  const getPosition = (text: string) => {
    let card = screen.getByText(text);
    while (!card.props.jestAnimatedStyle) card = card.parent!;
    const [{ translateY }] = getAnimatedStyle(card as never).transform as [{ translateY: number }];
    return Math.round(translateY);
  };
  expect(getPosition('old')).toBeLessThan(getPosition('new'));
  expect(getPosition('old above')).toBeGreaterThan(getPosition('new above'));
  // With large text, a card can be higher than the usual distance.
  fireEvent(screen.getByText('new above'), 'layout', { nativeEvent: { layout: { height: 150 } } });
  await advanceTimers(600);
  expect(getPosition('old above') - getPosition('new above')).toBeGreaterThan(150);
});

it('keeps messages above the keyboard', () => {
  act(() => setKeyboardHeight(300));
  send({ message: 'above' });
  let stacks = screen.getByText('above');
  while (!StyleSheet.flatten(stacks.props.style)?.bottom) stacks = stacks.parent!;
  expect(stacks).toHaveStyle({ bottom: 360 });
  act(() => setKeyboardHeight(0));
  expect(stacks).toHaveStyle({ bottom: 60 });
});

it('closes only the card whose action is pressed, even if ids repeat', () => {
  const [event, onTimeout] = [jest.fn(), jest.fn()];
  const action2 = { text: 'Undo', event };
  send({ id: 'x', message: 'one', action2, onTimeout }, { id: 'x', message: 'two', onTimeout });
  fireEvent.press(screen.getByLabelText('Undo'));
  expect(event).toHaveBeenCalled();
  expect(shown()).toEqual(['two']);
  expect(onTimeout).not.toHaveBeenCalled();
});

it('dismisses messages by their id, but not later ones', () => {
  send({ id: 'x', message: 'one' }, { id: 'y', message: 'other' }, { id: 'x', message: 'two' });
  act(() => void store.dispatch(setSnackbarIdToDismiss('x')));
  expect(shown()).toEqual(['other']);
  send({ id: 'x', message: 'three' });
  expect(shown()).toEqual(['three', 'other']);
});

it('removes messages at sign-out only if their actions were meant for the member', async () => {
  const onTimeout = jest.fn();
  const event = jest.fn();
  send({ message: 'Right wine?', action2: { text: 'No', event }, onTimeout }, { message: 'Password saved' });
  send({ message: 'Offline', action2: { text: 'Settings', event, isForAnybody: true } });
  act(() => void appStore.dispatch(logoutThunk.fulfilled(undefined, '')));
  expect(shown()).toEqual(['Offline', 'Password saved']);
  await advanceTimers(7000);
  expect(onTimeout).not.toHaveBeenCalled();
});

it('removes an error once a message with the same id reports success', () => {
  const error = { type: 'error', message: 'Unable to save.' } as const;
  send({ id: 'x', ...error }, { id: 'x', ...error }, { id: 'y', ...error });
  expect(shown()).toHaveLength(3);
  send({ id: 'x', message: 'Saved' });
  expect(shown()).toEqual(['Saved', error.message]);
});

it('drops a message without a timeout', () => {
  send({ message: 'lost', timeout: undefined });
  expect(shown()).toEqual([]);
});
