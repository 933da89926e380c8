import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { BackHandler, Text } from 'react-native';
import { Portal } from 'react-native-paper';

import { track } from '@/analytics/testing/track';
import { IntlForTests } from '@/localisation/IntlForTests';
import { crashReporter } from '@/platform/reports/crashReporter';

import type { ConfirmationRequest } from './ConfirmationModal';
import { ConfirmationModalProvider, useConfirmationModal, withConfirmationModal } from './ConfirmationModalProvider';
import { DialogHost } from './DialogHost';
import { useConfirmLeaving } from './useConfirmLeaving';

jest.mock('@/platform/backSwipe', () => jest.requireActual('@/platform/backSwipe/index.web'));
jest.mock('@/navigation/currentRoute/useAppPathName', () => ({ useAppPathName: () => '/reviews' }));
jest.mock('@/platform/reports/crashReporter', () => ({ crashReporter: { report: jest.fn() } }));

let dialog: ReturnType<typeof useConfirmationModal>;

const Screen = withConfirmationModal(function Screen() {
  dialog = useConfirmationModal();
  return <Text>Reviews</Text>;
});

function ask(request: ConfirmationRequest) {
  render(
    <IntlForTests>
      <DialogHost>
        <Screen />
      </DialogHost>
    </IntlForTests>,
  );
  act(() => dialog.openModal({ title: 'Delete Review?', ...request }));
}

const confirmButton = () => screen.getByTestId('confirm-button');

/** Renders the press before its handler ends, as on a device. */
function press(button: Parameters<typeof fireEvent.press>[0]) {
  fireEvent.press(button);
  return act(async () => {});
}

beforeEach(() => {
  jest.useFakeTimers();
});

it('hides the screen behind it from screen readers', () => {
  ask({});
  expect(screen.queryByText('Reviews', { includeHiddenElements: false })).toBeNull();
  act(() => dialog.closeModal());
  expect(screen.getByText('Reviews', { includeHiddenElements: false })).toBeOnTheScreen();
});

it('has a cancel button only with a handler, which can close the dialog', async () => {
  ask({ confirmLabel: '' });
  expect(confirmButton()).toHaveTextContent('Confirm');
  expect(screen.queryByTestId('cancel-button')).toBeNull();

  act(() => dialog.openModal({ onCancel: dialog.closeModal }));
  await press(screen.getByText('Cancel'));
  expect(screen.queryByTestId('confirm-button')).toBeNull();
  expect(track).toHaveBeenCalledWith('press cancel', {
    action: 'press',
    category: 'reviews',
    component_name: 'ConfirmationModal',
    entity: 'button',
    screen_name: '/reviews',
  });
});

it.each(['onPressClose', 'onLeave', 'onConfirm'])('runs %s when the member goes back', (name) => {
  const listen = jest.spyOn(BackHandler, 'addEventListener');
  const leave = jest.fn();
  ask({ [name]: leave });
  listen.mock.lastCall![1]({ type: 'hardwareBackPress', timeStamp: 0 });
  expect(leave).toHaveBeenCalledTimes(1);
});

it.each(['confirm', 'cancel'])('ignores a second press to %s, even if its handler is fast', async (choice) => {
  const handler = jest.fn();
  ask(choice === 'confirm' ? { onConfirm: handler } : { onCancel: handler });
  const button = () => screen.getByTestId(`${choice}-button`);
  await press(button());
  await press(button());
  expect(handler).toHaveBeenCalledTimes(1);
  expect(track).toHaveBeenCalledTimes(1);

  act(() => jest.advanceTimersByTime(1500));
  // The clock may be set back meanwhile.
  jest.setSystemTime(0);
  await press(button());
  expect(handler).toHaveBeenCalledTimes(2);
});

it('can be used again after a handler has failed, and reports the failure', async () => {
  ask({ onConfirm: () => Promise.reject(new Error('No connection')) });
  await press(confirmButton());
  expect(confirmButton()).not.toBeBusy();
  expect(crashReporter.report).toHaveBeenCalledWith('Confirmation failed', expect.stringContaining('No connection'));
});

it('stays busy until both handlers have finished', async () => {
  let finish = () => {};
  ask({ onConfirm: () => new Promise<void>((resolve) => (finish = resolve)), onCancel: () => {} });
  await press(confirmButton());
  await press(screen.getByTestId('cancel-button'));
  expect(confirmButton()).toBeBusy();
  expect(screen.getByTestId('cancel-button')).not.toBeBusy();
  await act(async () => finish());
  expect(confirmButton()).not.toBeBusy();
});

it('shows that the cancel handler is running', async () => {
  let finish = () => {};
  const onCancel = jest.fn(() => new Promise<void>((resolve) => (finish = resolve)));
  ask({ onCancel });
  const cancelButton = () => screen.getByTestId('cancel-button');
  await press(cancelButton());
  expect(cancelButton()).toBeBusy();
  act(() => jest.advanceTimersByTime(1500));
  await press(cancelButton());
  expect(onCancel).toHaveBeenCalledTimes(1);
  await act(async () => finish());
  expect(cancelButton()).not.toBeBusy();
});

it('returns a stable function that asks before discarding the current draft, but not again after leaving', () => {
  const listen = jest.spyOn(BackHandler, 'addEventListener');
  const leave = jest.fn();
  const text = { id: 'leave', defaultMessage: 'Discard?' };
  const texts = { title: text, description: text, stay: text, leave: text };
  const { result, rerender } = renderHook(
    (draft: string) => useConfirmLeaving({ texts, hasDraft: () => !!draft, leave }),
    {
      initialProps: 'Dark',
      wrapper: ({ children }) => (
        <IntlForTests>
          <Portal.Host>
            <ConfirmationModalProvider>{children}</ConfirmationModalProvider>
          </Portal.Host>
        </IntlForTests>
      ),
    },
  );
  const leaveForm = result.current;
  act(() => leaveForm());
  expect(leave).not.toHaveBeenCalled();
  rerender('');
  expect(result.current).toBe(leaveForm);
  const pressBackKey = () => listen.mock.calls[0]![1]({ type: 'hardwareBackPress', timeStamp: 0 });
  act(() => leaveForm());
  expect(leave).toHaveBeenCalledTimes(1);
  // If a request fails while the sheet is still closing, its text becomes a draft again.
  rerender('Dark');
  expect(pressBackKey()).toBe(false);
});
