import { render, screen } from '@testing-library/react-native';
import { Circle } from 'react-native-svg';

import { LightTheme } from '@/design-system/theme/LightTheme';
import { IntlForTests } from '@/localisation/IntlForTests';

import { MatchSummary } from './MatchSummary';

const { error, success } = LightTheme.colors;

it.each([
  [74, error, '74% Match'],
  [75, '#ebc66a', '75% Match'],
  [99, '#ebc66a', '99% Match'],
  [87.6, '#ebc66a', '88% Match'],
  [100, success, '100% Match'],
])('shows the score %d in its colour', (score, color, text) => {
  render(<MatchSummary label="2015 Quill Red" score={score} />, { wrapper: IntlForTests });
  expect(screen.getByText('We found 2015 Quill Red')).toBeOnTheScreen();
  expect(screen.getByText(text)).toBeOnTheScreen();
  expect(screen.UNSAFE_getAllByType(Circle)[1]?.props).toMatchObject({ stroke: color });
});

it('omits the score if the member has identified the wine', () => {
  render(<MatchSummary label="2015 Quill Red" mappedByUser score={100} />, { wrapper: IntlForTests });
  expect(screen.getByText('You found 2015 Quill Red')).toBeOnTheScreen();
  expect(screen.getByText('Identified')).toBeOnTheScreen();
  expect(screen.queryByText(/Match/)).toBeNull();
});
