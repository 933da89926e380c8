import { act, fireEvent, screen } from '@testing-library/react-native';
import { router, Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';

import { answerRequests, type Answer } from '@/api/testing/answerRequests';
import { wrapWith } from '@/design-system/testing/renderWith';
import { sendMessage } from '@/store/messages/sendMessage';
import { appStore } from '@/store/testing/appStore';

import { ReportAnIssue } from './ReportAnIssue';

jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));

const screens = { _layout: () => <Stack />, home: () => null, reportAnIssue: ReportAnIssue };
const settle = () => act(() => jest.advanceTimersByTimeAsync(1500));
const getField = () => screen.getByPlaceholderText(/^Include specific details/);
const countPhotos = () => screen.queryAllByLabelText('uploaded image thumbnail').length;

it('keeps words and photos until the service has taken the report', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  let answer: Answer = { status: 413 };
  const sent = answerRequests(() => answer);
  const app = renderRouter(screens, { initialUrl: '/home', wrapper: wrapWith(appStore) });
  const reportInformation = JSON.stringify({ type: 'labelImage', iWine: 5, imageType: null });
  act(() => router.push({ pathname: '/reportAnIssue', params: { reportInformation } } as never));
  await settle();
  expect(screen.getByRole('button', { name: 'Submit' })).toBeDisabled();

  fireEvent.changeText(getField(), ' Blurred');
  for (const attachmentUris of ['file:///a.jpg,file:///b.jpg', 'file:///c.jpg']) {
    act(() => router.setParams({ attachmentUris }));
    await settle();
  }
  const getSources = () =>
    screen.getAllByLabelText('uploaded image thumbnail').map(({ props }) => JSON.stringify(props.source));
  expect(getSources().map((source) => source.match(/(\w)\.jpg/)?.[1])).toEqual(['c', 'a', 'b']);
  fireEvent.press(screen.getAllByLabelText('remove attachment')[1]!);
  await settle();

  const refusals: [Answer, string][] = [
    [{ status: 413 }, 'Attachment size exceeded'],
    [{ status: 200, body: {} }, 'Error sending feedback. Please try again, or contact support.'],
  ];
  for (const [refusal, message] of refusals) {
    answer = refusal;
    fireEvent.press(screen.getByText('Submit'));
    await settle();
    expect(sendMessage).toHaveBeenLastCalledWith(expect.objectContaining({ type: 'error', message }));
    expect(getField()).toHaveDisplayValue(' Blurred');
    expect(countPhotos()).toBe(2);
  }

  answer = { status: 200, body: { message: 'Successfully added ticket.' } };
  fireEvent.press(screen.getByText('Submit'));
  await settle();
  expect(app.getPathname()).toBe('/home');
  const names = [...(sent.at(-1)!.body as unknown as FormData).keys()];
  expect(names).toEqual(['images', 'images', 'metadataString', 'type', 'iWine', 'comments']);
});
