import { screen } from '@testing-library/react-native';
import { renderRouter } from 'expo-router/testing-library';
import { Text } from 'react-native';

import { configuration } from '@/platform/configuration';

import { StoryBookScreen } from './StoryBookScreen';

const MockCatalogue = () => <Text>All stories</Text>;
jest.mock('../../../.storybook', () => ({ __esModule: true, default: () => <MockCatalogue /> }));

const open = (enableStorybook: boolean) => {
  jest.replaceProperty(configuration.features, 'enableStorybook', enableStorybook);
  const routes = { index: () => <Text>Start</Text>, 'profile/storybook': StoryBookScreen };
  return renderRouter(routes, { initialUrl: '/profile/storybook' });
};

it('loads the catalogue after the first frame', async () => {
  open(true);
  expect(screen.queryByText('All stories')).toBeNull();
  expect(await screen.findByText('All stories')).toBeVisible();
});

it('is an unknown URL in builds without the catalogue', async () => {
  const app = open(false);
  expect(await screen.findByText('Start')).toBeVisible();
  expect(app.getPathname()).toBe('/');
});
