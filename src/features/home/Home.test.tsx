import { act, fireEvent, screen } from '@testing-library/react-native';

import { answerRequests } from '@/api/testing/answerRequests';
import { renderWith } from '@/design-system/testing/renderWith';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { appStore } from '@/store/testing/appStore';

import { Home } from './Home';

jest.mock('expo-router/react-navigation', () => ({
  ...jest.requireActual('expo-router/react-navigation'),
  useScrollToTop: () => {},
}));

it('claims no empty cellar when the first load brought nothing, and loads it on demand', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  answerRequests(() => ({ status: 200, body: { error_description: 'Out of order' } }));
  await appStore.dispatch(fetchMyProfileThunk());
  renderWith(appStore, <Home />);
  expect(screen.getByText('Unable to load your collection')).toBeOnTheScreen();
  expect(screen.getAllByText('–')).toHaveLength(5);

  const Results = [{ iBottle: 1, iWine: 2, BottleState: 1, Wine: 'Quill' }];
  answerRequests(({ request }) => ({ status: 200, body: request === 'get /my/profile' ? { iUser: 7 } : { Results } }));
  await act(async () => fireEvent.press(screen.getByText('Try Again')));
  expect(await screen.findByText('1 bottle of 1 wine')).toBeOnTheScreen();
  expect(screen.queryByText('Try Again')).toBeNull();
});
