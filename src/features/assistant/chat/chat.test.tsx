import '@/navigation/testing/mockRouter';

import { act, fireEvent, screen } from '@testing-library/react-native';

import { track } from '@/analytics/testing/track';
import { respondManually, mockApi, type MockResponse } from '@/api/testing/mockApi';
import { renderWith } from '@/design-system/testing/renderWith';
import { flushTimers } from '@/design-system/testing/timers';
import { goBack, openedScreen } from '@/navigation/testing/expoRouter';
import { openRoute } from '@/navigation/testing/openRoute';
import { announceForAccessibility } from '@/platform/announcement';
import { openExternalUrl } from '@/platform/openExternalUrl';
import { sentRecords } from '@/platform/reports/sentRecords';
import { clearInsights } from '@/store/assistant/aiSlice';
import { sendMessage } from '@/store/messages/sendMessage';
import { logoutThunk } from '@/store/session/sessionThunks';
import { appStore } from '@/store/testing/appStore';

import { ChatScreen } from './ChatScreen';
import { FeedbackScreen } from './FeedbackScreen';

jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));
jest.mock('@/platform/announcement', () => ({ announceForAccessibility: jest.fn() }));
jest.mock('@/platform/openExternalUrl', () => ({ openExternalUrl: jest.fn() }));

const reply = (response: unknown, iAgentConversation?: number | string): MockResponse => ({
  status: 200,
  body: { data: { response, iAgentConversation } },
});
const press = async (name: string) => {
  fireEvent.press(screen.getByRole('button', { name }), { preventDefault: () => {} });
  await flushTimers();
};
const follow = (name: string) => act(async () => fireEvent.press(screen.getByText(name), { preventDefault: () => {} }));
const ask = async (prompt: string) => {
  fireEvent.changeText(screen.getByPlaceholderText(/^Enter a question/), prompt);
  await press('Send message');
};
const bodies = (sent: { body: unknown }[]) => sent.map(({ body }) => JSON.parse(String(body)));

jest.useFakeTimers();

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  sentRecords.length = 0;
  appStore.dispatch(clearInsights());
});

it('continues the first conversation, and passes it on to be rated', async () => {
  const responses = [
    reply('Open **Quill** ((iWine 42)) ((from bin 3)) tonight', '7'),
    reply('Yes', 8),
    { status: 500 },
  ];
  const requests = mockApi(() => responses.shift() ?? { status: 200, body: {} });
  const { rerender } = renderWith(appStore, <ChatScreen />);
  await ask('What should I drink tonight with lamb?');
  expect(screen.getByText('Open Quill View tonight')).toBeVisible();
  expect(jest.mocked(announceForAccessibility).mock.calls).toEqual([['Open Quill View tonight', true]]);
  expect(screen.queryByText('What would you like to know?')).toBeNull();
  await ask('Sure?');
  expect(screen.getByPlaceholderText(/^Enter a question/)).toHaveDisplayValue('');
  await ask('Really?');
  expect(screen.getByText(/^Please try again/)).toBeVisible();
  expect(jest.mocked(sendMessage).mock.lastCall![0].message).toBe('Something went wrong. Please try again.');
  expect(screen.getByPlaceholderText(/^Enter a question/)).toHaveDisplayValue('Really?');
  expect(bodies(requests)).toEqual([
    { prompt: 'What should I drink tonight with lamb?' },
    { prompt: 'Sure?', iAgentConversation: 7 },
    { prompt: 'Really?', iAgentConversation: 7 },
  ]);
  expect(JSON.stringify(sentRecords)).toContain('sendCellarAgentPrompt error');
  expect(JSON.stringify([sentRecords, jest.mocked(console.warn).mock.calls])).not.toMatch(/lamb|Really|Quill/);

  await press('Thumbs Up');
  const [route, params] = jest.mocked(openRoute).mock.lastCall!;
  expect(route).toBe('feedback');
  expect(JSON.stringify(params)).not.toMatch(/lamb|Really|Quill/);
  openedScreen.params = params!;
  rerender(<FeedbackScreen />);
  await press('Submit');
  expect(bodies(requests).at(-1)).toMatchObject({
    prompt: 'Really?',
    thumbsup: 1,
    iAgentConversation: 7,
    history: ['user', 'assistant', 'user', 'assistant', 'user', 'front-end'].map((author) => ({ author })),
  });
});

it.each<[string, string, () => void]>([
  ['a wine', '42', () => expect(openRoute).toHaveBeenCalledWith('wine/detailsRedesign', { wineId: '42' })],
  ['a page', 'https://a.example/x', () => expect(openExternalUrl).toHaveBeenCalledWith('https://a.example/x')],
  ['nothing else', 'tel:112', () => expect(openExternalUrl).not.toHaveBeenCalled()],
])('opens %s on the press of a link', async (_, target, expectOpened) => {
  mockApi(() => reply(`See [this](${target})`, 1));
  renderWith(appStore, <ChatScreen />);
  await press('Which wines in my cellar are ready to drink now?');
  expect(track).toHaveBeenCalledWith(
    'inference requested',
    expect.objectContaining({ promptType: 'conversation_starter' }),
  );
  jest.mocked(openRoute).mockClear();
  jest.mocked(openExternalUrl).mockClear();
  await follow('this');
  expectOpened();
  expect(openRoute).toHaveBeenCalledTimes(target === '42' ? 1 : 0);
});

it('ignores a failure after the member has signed out', async () => {
  const respond = respondManually();
  renderWith(appStore, <ChatScreen />);
  await ask('Anything?');
  jest.mocked(sendMessage).mockClear();
  appStore.dispatch(logoutThunk.fulfilled(undefined, 'id'));
  await act(() => respond(0, { status: 500 }));
  await flushTimers();
  expect(sendMessage).not.toHaveBeenCalled();
  expect(sentRecords).toEqual([]);
});

it('keeps a rejected rating, and closes once it is sent', async () => {
  openedScreen.params = {
    thumbs: '0',
    iAgentConversation: 'x',
    prompt: 'Fish?',
    history: '[{"text":"Fish?","author":"user"}]',
  };
  const responses = [{ status: 500 }, { status: 200, body: {} }];
  const requests = mockApi(() => responses.shift()!);
  renderWith(appStore, <FeedbackScreen />);
  fireEvent.changeText(screen.getByPlaceholderText(/^Your feedback/), 'Too short');
  await press('Thumbs Up');
  await press('Submit');
  expect(sendMessage).toHaveBeenLastCalledWith(expect.objectContaining({ type: 'error' }));
  expect(goBack).not.toHaveBeenCalled();
  await press('Submit');
  expect(goBack).toHaveBeenCalledTimes(1);
  expect(sendMessage).toHaveBeenLastCalledWith({ type: 'success', message: 'Thank you for your feedback!' });
  const rating = {
    prompt: 'Fish?',
    history: [{ text: 'Fish?', author: 'user' }],
    thumbsup: 1,
    feedback: 'Too short',
    iAgentConversation: null,
  };
  expect(bodies(requests)).toEqual([rating, rating]);
});
