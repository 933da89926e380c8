import { renderHook } from '@testing-library/react-native';

import { track } from '@/analytics/testing/track';
import { wrapWith } from '@/design-system/testing/renderWith';
import { watchConnection } from '@/platform/network';
import { snackbarMessage } from '@/store/messages/snackbarSlice';
import { setSnackbarIdToDismiss } from '@/store/preferences/preferencesSlice';
import { store } from '@/store/store';

import { useNetworkConnection } from './useNetworkConnection';

jest.useFakeTimers();

it('tracks each loss and return, shows at most one message in five seconds, and dismisses it once online', () => {
  const dispatch = jest.spyOn(store, 'dispatch');
  jest.setSystemTime(100_000);
  renderHook(useNetworkConnection, { wrapper: wrapWith(store) });
  const follow = jest.mocked(watchConnection).mock.calls[0]![0];
  const getMessages = () => dispatch.mock.calls.map(([action]) => action).filter(snackbarMessage.match);

  for (const isConnected of [true, false, false, true, false]) follow(isConnected);
  expect(track.mock.calls.map(([event]) => event)).toEqual([
    'internet connection lost',
    'internet connection restored',
    'internet connection lost',
  ]);
  const [message, ...others] = getMessages();
  expect(message!.payload).toMatchObject({
    message: 'No internet connection. Please check your network settings.',
    position: 'top',
  });
  expect(others).toEqual([]);

  // The message stays for five seconds, in case the connection drops again.
  const withdraw = setSnackbarIdToDismiss(message!.payload.id);
  jest.advanceTimersByTime(4900);
  expect(dispatch).not.toHaveBeenCalledWith(withdraw);
  follow(true);
  jest.advanceTimersByTime(100);
  expect(dispatch).toHaveBeenCalledWith(withdraw);

  // The second time is earlier, as after the device's clock was set back.
  for (const [index, time] of [105_001, 50_000].entries()) {
    jest.setSystemTime(time);
    follow(true);
    follow(false);
    expect(getMessages()).toHaveLength(index + 2);
  }
});
