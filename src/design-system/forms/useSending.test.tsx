import { act, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import { noop } from 'es-toolkit/function/noop';
import { router } from 'expo-router';
import { Activity } from 'react';
import { Text } from 'react-native';

import { apiClient, provideSession } from '@/api/client/apiClient';
import { checkResponse } from '@/api/client/handleResponse';
import { retryOnce } from '@/api/client/retryOnce';
import { mockApi, respondManually } from '@/api/testing/mockApi';
import { isOffline } from '@/platform/network';
import { preferencesSlice } from '@/store/preferences/preferencesSlice';
import { getMessages } from '@/store/testing/sentMessages';
import { startSlices } from '@/store/testing/startSlices';

import { Button } from '../buttons/Button';
import { withConfirmationModal } from '../dialogs/ConfirmationModalProvider';
import { useConfirmLeaving } from '../dialogs/useConfirmLeaving';
import { ScrollableStickyForm } from '../scaffolding/ScrollableStickyForm';
import { openScreens, press } from '../testing/openScreens';
import { wrapWith } from '../testing/renderWith';
import { useSending } from './useSending';
import { useSetNavigationHeaderOptions } from './useSetNavigationHeaderOptions';

jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));

const text = { id: 'text', defaultMessage: 'Discard?' };
const onChoose = jest.fn();

const Form = withConfirmationModal(function Form() {
  const { status, send } = useSending({ leave: () => router.back() });
  const leave = useConfirmLeaving({
    texts: { title: text, description: text },
    hasDraft: () => false,
    status,
    leave: () => router.back(),
  });
  useSetNavigationHeaderOptions({ headerProps: { onPressClose: leave } });
  const request = () => retryOnce('form', () => checkResponse(apiClient.put('/form')), { isReplaceable: false });
  return (
    <ScrollableStickyForm onSubmit={() => void send({ request })} status={status}>
      <Button label="Choose" onPress={onChoose} />
    </ScrollableStickyForm>
  );
});

const screens = { home: () => <Button label="Open" onPress={() => router.push('/form')} />, form: Form };

const responses = {
  lost: {},
  offline: {},
  broken: { status: 500 },
  rejected: { status: 400 },
  saved: { status: 200, body: {} },
};
type Attempt = keyof typeof responses;

async function submit(attempt: Attempt) {
  jest.mocked(isOffline).mockResolvedValue(attempt === 'offline');
  mockApi(() => responses[attempt]);
  await press('Submit');
  jest.mocked(isOffline).mockResolvedValue(false);
}

it.each<[string, Attempt[], boolean, boolean]>([
  ['stays open after a rejection', ['rejected'], false, false],
  ['stays open after an attempt offline', ['offline'], false, false],
  ['stays open after an error of the service', ['broken'], false, false],
  ['is locked after a lost response', ['lost'], true, true],
  ['stays locked if the retry is offline', ['lost', 'offline'], true, true],
  ['is open again if the retry is rejected', ['lost', 'rejected'], false, false],
])('a form %s', async (_, attempts, isLocked, asks) => {
  jest.spyOn(console, 'warn').mockImplementation();
  const app = await openScreens(screens, startSlices({ preferences: preferencesSlice.reducer }));
  await press('Open');
  for (const attempt of attempts) await submit(attempt);
  expect(getMessages().at(-1)).toMatch(isLocked ? /^This may have been saved already/ : /^Unable to save/);
  await press('Choose');
  expect(onChoose).toHaveBeenCalledTimes(isLocked ? 0 : 1);
  await press(screen.getByLabelText('close'));
  expect(app.getPathname()).toBe(asks ? '/form' : '/home');
  if (!asks) return;
  expect(screen.getByText(/Please check before you enter it again/)).toBeOnTheScreen();
  await press('Return to Finish');
  await submit('saved');
  expect(app.getPathname()).toBe('/home');
});

it('asks the member to check after a lost response if the form is closed by then', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  await openScreens(screens, startSlices({ preferences: preferencesSlice.reducer }));
  await press('Open');
  const respond = respondManually();
  await press('Submit');
  await press(screen.getByLabelText('close'));
  await act(async () => {
    for (const attempt of [0, 1]) await respond(attempt, { status: undefined });
  });
  await waitFor(() => expect(getMessages().at(-1)).toMatch(/Please check before you enter it again/));
});

it('is still sending a form that is reopened, even if the member has signed in again', async () => {
  const draft = { textId: 'text', keepId: noop, discard: noop };
  const wrapper = wrapWith(startSlices({ preferences: preferencesSlice.reducer }));
  const open = () => renderHook(() => useSending({ draft, leave: noop }), { wrapper });
  const { result, unmount } = open();
  act(() => void result.current.send({ request: () => new Promise(noop) }));
  unmount();
  provideSession(() => ({ id: 'next', accessToken: undefined }));
  expect(open().result.current.status).toBe('sending');
});

it('closes a form that is reopened just as its request ends', async () => {
  const draft = { textId: 'ending', keepId: noop, discard: noop };
  const wrapper = wrapWith(startSlices({ preferences: preferencesSlice.reducer }));
  const leave = jest.fn();
  const { result, unmount } = renderHook(() => useSending({ draft, leave }), { wrapper });
  let respond = noop;
  act(() => void result.current.send({ request: () => new Promise<void>((resolve) => (respond = resolve)) }));
  unmount();

  const Form = () => <Text>{useSending({ draft, leave }).status}</Text>;
  // While hidden, it is rendered, but its effects wait.
  const show = (mode: 'hidden' | 'visible') => (
    <Activity mode={mode}>
      <Form />
    </Activity>
  );
  render(show('hidden'), { wrapper });
  await act(async () => respond());
  await act(async () => screen.rerender(show('visible')));
  expect(leave).toHaveBeenCalledTimes(1);
});
