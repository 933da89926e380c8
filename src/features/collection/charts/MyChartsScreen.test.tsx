import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { IntlForTests } from '@/localisation/IntlForTests';

import { MyChartsScreen } from './MyChartsScreen';

jest.mock('@/analytics/MixpanelProvider', () => ({ useMixpanel: () => ({ track: jest.fn() }) }));

const mockFetchCode = jest.fn(() => ({ ChartTiles: () => <Text>Charts</Text> }));
jest.mock('./ChartTiles', () => mockFetchCode());

it('offers another try when the browser could not fetch the charts', async () => {
  mockFetchCode.mockImplementationOnce(() => {
    throw new Error('Failed to fetch');
  });
  render(<MyChartsScreen />, { wrapper: IntlForTests });
  fireEvent.press(await screen.findByText('Try Again'));
  expect(await screen.findByText('Charts')).toBeOnTheScreen();
});
