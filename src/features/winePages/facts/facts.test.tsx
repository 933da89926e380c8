import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';

import type { Wine, WineVintage } from '@/api/records/wine';
import { mockApi } from '@/api/testing/mockApi';
import { ROUTES } from '@/constants/routes';
import { Tabs } from '@/design-system/tabs/Tabs';
import { renderWith } from '@/design-system/testing/renderWith';
import { openRoute } from '@/navigation/testing/openRoute';
import { fetchVintagesThunk } from '@/store/wines/wineThunks';
import { appStore } from '@/store/testing/appStore';

import { CommunityHoldingsCard } from './CommunityHoldingsCard';
import { CompareVintage } from './CompareVintage';
import { CompareVintageCard } from './CompareVintageCard';
import { DefinitionTab } from './DefinitionTab';
import { getPercentages } from './getPercentages';
import { VintageTab } from './VintageTab';

let mockParams = {};
jest.mock('expo-router/react-navigation', () => ({
  ...jest.requireActual('expo-router/react-navigation'),
  useRoute: () => ({ params: mockParams }),
}));
jest.mock('expo-router', () => ({
  useFocusEffect: jest.fn(),
  useIsFocused: () => true,
  useNavigationContainerRef: () => ({ getRootState: () => undefined }),
  useRouter: () => ({}),
}));

beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());

it.each<[counts: [number, number, number], shares: number[]]>([
  [
    [0, 0, 0],
    [0, 0, 0],
  ],
  [
    [1, 1, 1],
    [33, 33, 34],
  ],
  [
    [1, 0, 7],
    [13, 0, 87],
  ],
  [
    [1, 7, 0],
    [13, 87, 0],
  ],
  [
    [57, 143, 0],
    [29, 71, 0],
  ],
])('divides %j into %j percent', (counts, shares) => {
  expect(getPercentages(...counts)).toEqual(shares);
});

it('treats invalid community counts as 0', () => {
  const CommunityHoldings = { InCellars: '1234', Pending: null, Consumed: -2 } as unknown as Wine['CommunityHoldings'];
  renderWith(appStore, <CommunityHoldingsCard wine={{ CommunityHoldings } as Wine} />);
  expect(screen.getByText('1,234')).toBeOnTheScreen();
  expect(screen.getByText('100%')).toBeOnTheScreen();
  expect(screen.getAllByText('0%')).toHaveLength(2);
});

it('shows the known details of a wine, and reports an issue', () => {
  const wine = { iWine: 7, Vintage: 1001, Producer: 'Unknown', Country: 'Unknown' } as Wine;
  renderWith(appStore, <DefinitionTab wine={wine} />);
  expect(screen.getAllByText('N/A')).toHaveLength(3);
  for (const text of ['N.V.', 'Unknown', 'n/a']) expect(screen.getByText(text)).toBeOnTheScreen();

  fireEvent.press(screen.getByText('Report Issue'));
  const reportInformation = '{"type":"wine","iWine":"7","reason":"Other reason"}';
  expect(openRoute).toHaveBeenCalledWith(ROUTES.REPORT_SUBSHEET, { reportInformation });
});

const createVintage = (Vintage: number, CScore = 0, iWine = Vintage) =>
  ({ iWine, Vintage, CScore, CNotes: 0, Wine: 'Quill' }) as WineVintage;

type Responses = { vintages?: WineVintage[]; wine?: object };

const respond = ({ vintages, wine }: Responses) =>
  mockApi(({ request }) => {
    const body = request.endsWith('/vintages') ? vintages : wine;
    return body ? { status: 200, body } : {};
  });

function PageWithCard({ wineId }: { wineId: number }) {
  const [hasPoints, setHasPoints] = useState(true);
  return (
    <CompareVintageCard hasVintageChartPoints={hasPoints} setHasVintageChartPoints={setHasPoints} wineId={wineId} />
  );
}

it('shows the card once there are two vintages, and the chart once one has a score', async () => {
  const load = async (vintages: WineVintage[]) => {
    respond({ vintages });
    await appStore.dispatch(fetchVintagesThunk(2015));
  };
  const invitation = 'Discover other vintages for this selection.';
  renderWith(appStore, <PageWithCard wineId={2015} />);
  await act(() => load([createVintage(2015, 90)]));
  expect(screen.queryByText('Compare Vintage')).toBeNull();

  await act(() => load([createVintage(2015), createVintage(2016)]));
  expect(screen.getByText(invitation)).toBeOnTheScreen();

  await act(() => load([createVintage(2015), createVintage(2016, 91)]));
  expect(screen.queryByText(invitation)).toBeNull();
  expect(screen.getByText('NR')).toBeOnTheScreen();

  fireEvent.press(screen.getByText('See More'));
  expect(openRoute).toHaveBeenCalledWith(ROUTES.COMPARE_VINTAGE, { iWine: '2015' }, 'push');
});

it('lists the other vintages when the comparison is opened by its URL, also after a retry', async () => {
  mockParams = { iWine: '3015' };
  const wine = { iWine: 3015, Vintage: 2015, Wine: 'Quill' };
  respond({ wine });
  renderWith(appStore, <CompareVintage />);
  await screen.findByText('Unable to Retrieve Vintages');

  const twins = [createVintage(2015, 0, 3015), createVintage(2015, 0, 3999)];
  respond({ wine, vintages: [...twins, createVintage(2016, 0, 3016), createVintage(1001, 0, 3001)] });
  fireEvent.press(screen.getByText('Try Again'));
  await screen.findByText('N.V. Quill');
  expect(screen.getAllByText(/Quill/)).toHaveLength(3);

  fireEvent.press(screen.getByText('2016 Quill'));
  expect(openRoute).toHaveBeenCalledWith('wine/detailsRedesign', { wineId: '3016' }, 'push');
});

describe('the vintage tab', () => {
  const open = (wineId: number, responses: Responses, tab?: number) => {
    mockParams = { wineId: String(wineId) };
    respond(responses);
    renderWith(
      appStore,
      <Tabs expandedId={tab}>
        <VintageTab />
      </Tabs>,
    );
  };

  it('distinguishes a wine without vintages from a failed request', async () => {
    open(41, {});
    await screen.findByText('Unable to Retrieve Vintages');
    respond({ vintages: [] });
    fireEvent.press(screen.getByText('Try Again'));
    await screen.findByText("There's no vintage data available for this wine");
  });

  it.each([
    [0, 0],
    [2, 2],
  ])('with tab %i open, lists %i vintages', async (tab, count) => {
    open(42, { vintages: [createVintage(2015), createVintage(2016)] }, tab);
    await screen.findByText('Vintage');
    expect(screen.queryAllByText(/Quill/)).toHaveLength(count);
    expect(screen.queryByText('Compare Vintages')).toBeNull();
  });
});
