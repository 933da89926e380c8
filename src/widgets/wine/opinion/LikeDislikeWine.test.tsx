import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { answerRequests, type Answer } from '@/api/testing/answerRequests';
import { IntlForTests } from '@/localisation/IntlForTests';
import { rootReducer } from '@/store/rootReducer';
import { store } from '@/store/store';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';

import { LikeDislikeWine } from './LikeDislikeWine';

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>
    <IntlForTests>{children}</IntlForTests>
  </Provider>
);

const answers: ((answer: Answer) => void)[] = [];
const wait = () => new Promise((resolve) => setTimeout(resolve, 5));
const answer = (index: number, given: Answer) =>
  act(async () => {
    await wait();
    answers[index]!(given);
    await wait();
  });
const press = (label: string) => fireEvent.press(screen.getByLabelText(label));

beforeAll(() => store.replaceReducer(rootReducer as unknown as Parameters<typeof store.replaceReducer>[0]));

it('shows an opinion at once, and after a failure the one that the service knows by then', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  answerRequests(() => ({ status: 200, body: { iWine: 7, LikeIt: {} } }));
  await store.dispatch(fetchWineByIdThunk(7));
  answerRequests(() => new Promise((resolve) => answers.push(resolve)));
  render(<LikeDislikeWine wineId={7} />, { wrapper });
  expect(screen.getByText('Do you like this wine?')).toBeOnTheScreen();

  press('Like');
  expect(screen.getByText('You like this wine.')).toBeOnTheScreen();
  press('Dislike');
  expect(screen.getByText('You dislike this wine.')).toBeOnTheScreen();

  await answer(0, { status: 200, body: { iWine: 7, LikeIt: true } });
  await answer(1, { status: 500 });
  expect(screen.getByText('You like this wine.')).toBeOnTheScreen();
});

it('keeps the opinion on a wine that the store does not hold, and to that wine', async () => {
  answerRequests(() => ({ status: 200, body: { iWine: 8, LikeIt: true } }));
  render(<LikeDislikeWine wineId={8} />, { wrapper });
  press('Like');
  await act(wait);
  expect(screen.getByText('You like this wine.')).toBeOnTheScreen();
  screen.rerender(<LikeDislikeWine wineId={9} />);
  expect(screen.getByText('Do you like this wine?')).toBeOnTheScreen();
});
