import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { track } from '@/analytics/testing/track';
import { ROUTES } from '@/constants/routes';

import { Screen } from './Screen';

let mockIsFocused = true;
jest.mock('expo-router', () => ({ useIsFocused: () => mockIsFocused }));

const view = (route: string, label: string) => (
  <Screen route={route} analyticsMeta={{ label }}>
    <Text>Wine</Text>
  </Screen>
);

it('reports each focus once, with the properties of the first render', () => {
  render(view(ROUTES.DRINKING_WINDOW, 'at first'));
  screen.rerender(view(ROUTES.DRINKING_WINDOW, 'later'));
  expect(track).toHaveBeenCalledTimes(1);
  for (const isFocused of [false, true]) {
    mockIsFocused = isFocused;
    act(() => screen.rerender(view(ROUTES.DRINKING_WINDOW, 'later')));
  }
  expect(track).toHaveBeenCalledTimes(2);
  expect(track).toHaveBeenLastCalledWith('view screen', {
    screen_name: 'wine/drinkingWindow',
    category: 'navigation',
    action: 'view',
    label: 'at first',
  });
});

it('does not report screens that the root layout reports', () => {
  render(view(ROUTES.FEEDBACK, ''));
  expect(screen.getByTestId('feedback')).toBeTruthy();
  expect(track).not.toHaveBeenCalled();
});
