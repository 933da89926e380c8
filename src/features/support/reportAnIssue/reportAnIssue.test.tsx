import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import { mockApi, type MockResponse } from '@/api/testing/mockApi';
import { openScreens, press } from '@/design-system/testing/openScreens';
import { flushTimers } from '@/design-system/testing/timers';
import { sendMessage } from '@/store/messages/sendMessage';
import { appStore } from '@/store/testing/appStore';

import { ReportAnIssue } from './ReportAnIssue';

jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));

const screens = { home: () => null, reportAnIssue: ReportAnIssue };
const getField = () => screen.getByPlaceholderText(/^Include specific details/);
const countPhotos = () => screen.queryAllByLabelText('uploaded image thumbnail').length;

it('keeps the text and the photos until the service has accepted the report', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  let response: MockResponse = { status: 413 };
  const requests = mockApi(() => response);
  const app = await openScreens(screens, appStore);
  const reportInformation = JSON.stringify({ type: 'labelImage', iWine: 5, imageType: null });
  act(() => router.push({ pathname: '/reportAnIssue', params: { reportInformation } } as never));
  await flushTimers();
  expect(screen.getByRole('button', { name: 'Submit' })).toBeDisabled();
  // A space is enough, because the photos may show the issue.
  fireEvent.changeText(getField(), ' ');
  expect(screen.getByRole('button', { name: 'Submit' })).toBeEnabled();

  fireEvent.changeText(getField(), ' Blurred');
  for (const attachmentUris of ['file:///a.jpg,file:///b.jpg', 'file:///c.jpg']) {
    act(() => router.setParams({ attachmentUris }));
    await flushTimers();
  }
  const getSources = () =>
    screen.getAllByLabelText('uploaded image thumbnail').map(({ props }) => JSON.stringify(props.source));
  expect(getSources().map((source) => source.match(/(\w)\.jpg/)?.[1])).toEqual(['c', 'a', 'b']);
  await press(screen.getAllByLabelText('remove attachment')[1]!);

  const cases: [MockResponse, string][] = [
    [{ status: 413 }, 'Attachment size exceeded'],
    [{ status: 200, body: {} }, 'Error sending feedback. Please try again, or contact support.'],
  ];
  for (const [errorResponse, message] of cases) {
    response = errorResponse;
    await press('Submit');
    expect(sendMessage).toHaveBeenLastCalledWith(expect.objectContaining({ type: 'error', message }));
    expect(getField()).toHaveDisplayValue(' Blurred');
    expect(countPhotos()).toBe(2);
  }

  response = { status: 200, body: { message: 'Successfully added ticket.' } };
  await press('Submit');
  expect(app.getPathname()).toBe('/home');
  const names = [...(requests.at(-1)!.body as unknown as FormData).keys()];
  expect(names).toEqual(['images', 'images', 'metadataString', 'type', 'iWine', 'comments']);
});

it('restores a text whose request failed after the sheet had closed, but not one that was discarded', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  let respond = (_: MockResponse) => {};
  mockApi(() => new Promise((resolve) => (respond = resolve)));
  await openScreens(screens, appStore);
  const open = async () => {
    act(() => router.push('/reportAnIssue'));
    await flushTimers();
  };
  const close = async () => {
    act(() => router.back());
    await flushTimers();
  };
  await open();
  fireEvent.changeText(getField(), 'Blurred');
  await press('Submit');
  await close();
  await act(async () => respond({ status: 500 }));

  await open();
  expect(getField()).toHaveDisplayValue('Blurred');
  await press('Submit');
  await act(async () => respond({ status: 500 }));
  expect(getField()).toHaveDisplayValue('Blurred');
  await close();
  await open();
  expect(getField()).toHaveDisplayValue('');
});
