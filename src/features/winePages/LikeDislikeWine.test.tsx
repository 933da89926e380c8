import { fireEvent, screen } from '@testing-library/react-native';

import { appStore } from '@/store/testing/appStore';
import { renderWith } from '@/design-system/testing/renderWith';
import { flushTimers } from '@/design-system/testing/timers';
import { mockApi, type MockResponse } from '@/api/testing/mockApi';
import { getMessages } from '@/store/testing/sentMessages';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';

import { LikeDislikeWine } from './LikeDislikeWine';

jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));

const resolvers: ((response: MockResponse) => void)[] = [];
async function respond(index: number, response: MockResponse) {
  await flushTimers();
  resolvers[index]!(response);
  await flushTimers();
}
const press = (label: string) => fireEvent.press(screen.getByLabelText(label));

jest.useFakeTimers();

it('updates an opinion optimistically, and restores the saved one after a failure', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  mockApi(() => ({ status: 200, body: { iWine: 7, LikeIt: {} } }));
  await appStore.dispatch(fetchWineByIdThunk(7));
  const requests = mockApi(() => new Promise((resolve) => resolvers.push(resolve)));
  renderWith(appStore, <LikeDislikeWine wineId={7} />);
  expect(screen.getByText('Do you like this wine?')).toBeOnTheScreen();

  press('Like');
  expect(screen.getByText('You like this wine.')).toBeOnTheScreen();
  press('Dislike');
  expect(screen.getByText('You dislike this wine.')).toBeOnTheScreen();

  await flushTimers();
  expect(requests).toHaveLength(1);
  await respond(0, { status: 200, body: { iWine: 7, LikeIt: true } });
  expect(screen.getByText('You dislike this wine.')).toBeOnTheScreen();
  await respond(1, { status: 400 });
  expect(screen.getByText('You like this wine.')).toBeOnTheScreen();
  expect(getMessages()).toHaveLength(1);

  press('Dislike');
  await flushTimers();
  await respond(2, {});
  await respond(3, { status: 200, body: { iWine: 7, LikeIt: false } });
  expect(screen.getByText('You dislike this wine.')).toBeOnTheScreen();
  expect(getMessages()).toHaveLength(1);
});

it("keeps the opinion of a wine that isn't in the store, and only for that wine, after a double tap", async () => {
  mockApi(() => ({ status: 200, body: { iWine: 8, LikeIt: true } }));
  renderWith(appStore, <LikeDislikeWine wineId={8} />);
  press('Like');
  press('Like');
  await flushTimers();
  expect(screen.getByText('You like this wine.')).toBeOnTheScreen();
  screen.rerender(<LikeDislikeWine wineId={9} />);
  expect(screen.getByText('Do you like this wine?')).toBeOnTheScreen();
});
