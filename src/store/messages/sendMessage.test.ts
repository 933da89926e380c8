import { store } from '@/store/store';

import { sendMessage } from './sendMessage';
import { snackbarMessage, snackbarSlice, type SnackbarMessage } from './snackbarSlice';

const event = () => {};

it.each([
  ['a plain message', { message: 'Saved' }, { type: 'info', position: 'bottom', timeout: 3000 }],
  ['a message with an action', { message: 'Gone', action1: { event } }, { timeout: 7000 }],
  ['a message with its own timeout', { message: 'Gone', action2: { event }, timeout: 2000 }, { timeout: 2000 }],
  ['a message with its own id', { message: 'Wait', id: 'mine' }, { id: 'mine' }],
])('adds defaults to %s', (_, message, expected) => {
  expect(snackbarSlice.reducer(undefined, snackbarMessage(message))).toMatchObject({ ...message, ...expected });
});

it('passes on every message, even in quick succession, and then resets', async () => {
  store.replaceReducer(((state: { snackbar: SnackbarMessage } | undefined, action: never) => ({
    snackbar: snackbarSlice.reducer(state?.snackbar, action),
  })) as unknown as Parameters<typeof store.replaceReducer>[0]);
  const seen: string[] = [];
  const unsubscribe = store.subscribe(() => seen.push(store.getState().snackbar.message));

  sendMessage({ message: 'first' });
  sendMessage({ message: 'second' });
  await new Promise((resolve) => setTimeout(resolve, 10));
  unsubscribe();

  // Only once: the reset after the first message would remove the second.
  expect(seen).toEqual(['first', 'second', '']);
});
