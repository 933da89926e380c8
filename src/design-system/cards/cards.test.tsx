import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { Card } from './Card';
import { LinkListItem } from './LinkListItem';

let mockIsTabletLandscape = false;
jest.mock('@/platform/deviceType/useIsTabletLandscape', () => ({
  useIsTabletLandscape: () => mockIsTabletLandscape,
}));

it('shows a count of 0 in a row, and a spinner while a count is loading', () => {
  render(<LinkListItem label="Friends" right={0} />);
  expect(screen.getByText('0')).toBeOnTheScreen();
  screen.rerender(<LinkListItem label="Friends" loading right={0} />);
  expect(screen.queryByText('0')).toBeNull();
  expect(screen.getByRole('progressbar')).toBeOnTheScreen();
  screen.rerender(<LinkListItem label="Friends" loading />);
  expect(screen.queryByRole('progressbar')).toBeNull();
});

it.each([
  ['edge to edge on phones', false, true, { borderLeftWidth: 0, borderRadius: 0 }],
  ['with rounded corners if it isn’t responsive', false, false, { borderRadius: 8, borderWidth: 1 }],
  ['with rounded corners on tablets in landscape', true, true, { borderRadius: 8, borderWidth: 1 }],
])('renders a card %s', (_, isTabletLandscape, isResponsive, expected) => {
  mockIsTabletLandscape = isTabletLandscape;
  render(<Card isResponsive={isResponsive} testID="card" />);
  expect(StyleSheet.flatten(screen.getByTestId('card').props.style)).toMatchObject(expected);
});
