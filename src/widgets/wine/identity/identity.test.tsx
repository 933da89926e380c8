import { act, render, screen } from '@testing-library/react-native';
import { Dimensions, StyleSheet } from 'react-native';

import { IntlForTests } from '@/localisation/IntlForTests';

import { ScoreBadge } from '../score/ScoreBadge';
import { WineColorVarietal } from './ColorType';
import { AreLabelsVisible, LabelThumbnail } from './LabelThumbnail';
import { WineImage } from './WineImage';
import { WineLocationInfo } from './WineLocationInfo';

const renderInApp = (element: React.ReactElement) => render(element, { wrapper: IntlForTests });

it.each([
  [92.5, 'my', '92.5', 'my score 92.5'],
  ['92', 'community', '92', 'community score 92'],
  ['(90-92)', 'pro', '90-92', 'pro score 90-92'],
  [undefined, 'pro', 'NR', 'Not rated'],
  ['NR', 'pro', 'NR', 'Not rated'],
  [0, 'my', '0', 'my score 0'],
] as const)('the score %p of the kind %s reads "%s"', (score, variant, text, label) => {
  renderInApp(<ScoreBadge score={score} variant={variant} />);
  expect(screen.getByLabelText(label)).toHaveTextContent(text);
});

it.each([
  [{ Color: 'Red' }, null],
  [{ Color: 'Red', Varietal: 'Syrah', MasterVarietal: 'Syrah' }, 'Syrah'],
  [{ Color: 'Red', Varietal: 'Shiraz', MasterVarietal: 'Syrah' }, 'Shiraz, Syrah'],
])('shows the grapes %j as %s', (fields, text) => {
  renderInApp(<WineColorVarietal {...fields} />);
  if (text) expect(screen.getByText(text)).toBeOnTheScreen();
  else expect(screen.toJSON()).toBeNull();
});

it.each([
  [1, 9.5],
  [2.5, 20],
])('grows the dot with the text size %d, up to a limit', (fontScale, diameter) => {
  const window = { ...Dimensions.get('window'), fontScale };
  Dimensions.set({ window, screen: window });
  renderInApp(<WineColorVarietal Color="Red" Varietal="Syrah" />);
  const dot = screen.getByRole('image', { name: 'Red' });
  expect(StyleSheet.flatten(dot.props.style)).toMatchObject({ backgroundColor: '#904A5C', width: diameter });
});

const Médoc = { Country: 'France', Region: 'Bordeaux', SubRegion: 'Médoc', Appellation: 'Pauillac' };

it.each([
  [Médoc, 2, 'Pauillac, France'],
  [Médoc, 3, 'Pauillac, Médoc, France'],
  [{ Country: 'Unknown', Region: 'Tuscany' }, 2, 'Tuscany'],
] as const)('labels the origin %j, with a depth of %d, as "%s"', (place, depth, label) => {
  renderInApp(<WineLocationInfo {...place} depth={depth} />);
  expect(screen.getByLabelText(label)).toBeOnTheScreen();
});

it('renders nothing without an origin', () => {
  renderInApp(<WineLocationInfo />);
  expect(screen.toJSON()).toBeNull();
});

it('shows the community score on a label if there is one', () => {
  renderInApp(<WineImage score={0} />);
  screen.rerender(<WineImage score="" />);
  expect(screen.queryByLabelText(/score/)).toBeNull();
  screen.rerender(<WineImage score={91} />);
  expect(screen.getByLabelText('community score 91')).toBeOnTheScreen();
});

it('loads the label of a row once its list is visible, and keeps it while another screen covers the list', () => {
  const List = ({ isVisible }: { isVisible: boolean }) => (
    <AreLabelsVisible value={isVisible}>
      <LabelThumbnail fileName="31.jpg" />
    </AreLabelsVisible>
  );
  const isLoaded = () => JSON.stringify(screen.toJSON()).includes('31');
  const showFor2s = (isVisible: boolean) => {
    screen.rerender(<List isVisible={isVisible} />);
    act(() => jest.advanceTimersByTime(2000));
    return isLoaded();
  };
  jest.useFakeTimers();
  renderInApp(<List isVisible={false} />);
  expect([false, true, false].map(showFor2s)).toEqual([false, true, true]);
});

it('skips the labels of rows that scroll past, and loads one immediately after a pause', () => {
  const show = (name: string, milliseconds: number) => {
    const isLoaded = () => JSON.stringify(screen.toJSON()).includes(name);
    screen.rerender(<LabelThumbnail fileName={`${name}.jpg`} />);
    const isLoadedImmediately = isLoaded();
    act(() => jest.advanceTimersByTime(milliseconds));
    return [isLoadedImmediately, isLoaded()];
  };
  jest.useFakeTimers();
  renderInApp(<LabelThumbnail fileName="first.jpg" />);
  expect([show('second', 50), show('third', 500), show('fourth', 50), show('fifth', 50)]).toEqual([
    [false, false],
    [false, true],
    [true, true],
    [false, false],
  ]);
});
