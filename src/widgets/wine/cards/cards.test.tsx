import { fireEvent, renderHook, screen } from '@testing-library/react-native';

import { PriceDisplayOptions } from '@/constants/preferences';
import { updateDisplaySettingsThunk } from '@/store/members/profileThunks';
import { appStore } from '@/store/testing/appStore';
import { renderWith, wrapWith } from '@/design-system/testing/renderWith';

import { useBottleDataText, useBottleTitleText } from '../texts/bottleTexts';
import { StreamlinedWineData } from './StreamlinedWineData';
import { WineContextCard } from './WineContextCard';
import { WineData } from './WineData';

const mockOpenWine = jest.fn();
jest.mock('@/navigation/currentRoute/useReadRoute', () => ({ useReadRoute: () => () => ({}) }));
jest.mock('@/navigation/opening/useNavigateToWineDetails', () => ({
  useNavigateToWineDetails: () => ({ navigateToWineDetails: mockOpenWine }),
}));

const wrapper = wrapWith(appStore);

const loadState = { hasFetched: false, isNotFound: false, retry: jest.fn() };

it('shows the known details of the wine', () => {
  renderWith(appStore, <WineData quantity={1} reviewCount={0} vintage={1001} wineName="Quill" />);
  expect(screen.getByText('N.V. Quill')).toBeOnTheScreen();
  expect(screen.getByText('0 REVIEWS')).toBeOnTheScreen();
  expect(screen.queryByText('1')).toBeNull();
  screen.rerender(<WineData quantity={2} wineName="Quill" />);
  expect(screen.getByText('2')).toBeOnTheScreen();
});

it('opens its wine as a new screen when outside the tabs', () => {
  renderWith(appStore, <WineData iWine={7} pressable wineName="Quill" />);
  fireEvent.press(screen.getByText('Quill'));
  expect(mockOpenWine).toHaveBeenCalledWith({ iWine: 7, shouldPush: true });
});

it.each([WineData, WineContextCard, StreamlinedWineData])(
  '%p shows the loading, error and not-found states of its wine',
  (Card) => {
    renderWith(appStore, <Card loadState={loadState} />);
    expect(screen.getByRole('progressbar')).toBeOnTheScreen();
    screen.rerender(<Card loadState={{ ...loadState, hasFetched: true }} />);
    expect(screen.getByText('Error Loading Wine')).toBeOnTheScreen();
    fireEvent.press(screen.getByText('Try Again'));
    expect(loadState.retry).toHaveBeenCalledTimes(1);
    screen.rerender(<Card loadState={{ ...loadState, hasFetched: true, isNotFound: true }} />);
    expect(screen.queryByText('Try Again')).toBeNull();
    loadState.retry.mockClear();
  },
);

const bottle = { size: '750ml', iBottle: 987, price: 45, storeName: 'Vine & Co' };
const days = { purchaseDate: '2024-01-05', deliveryDate: '2024-03-01' };

it.each([
  [{ ...bottle, ...days, bottleState: 1 }, '750ml • 987 • $45 Price'],
  [{ ...bottle, priceCurrency: 'GBP', bottleState: 1 }, '750ml • 987 • £45 Price'],
  [{ ...bottle, ...days, price: 0, bottleState: -1 }, '750ml • Purchased 01/05/24 • Due 03/01/24 • Vine & Co'],
  [{ ...bottle, price: undefined, revenue: 30, revenueCurrency: 'EUR', bottleState: 0 }, '750ml • 987 • €30 Revenue'],
  [bottle, ''],
])('describes the bottle %j', (fields, text) => {
  expect(renderHook(() => useBottleDataText(fields), { wrapper }).result.current).toBe(text);
});

it.each([
  [{ BottleState: 0, ConsumptionDate: '2024-01-05', ShortType: 'Gifted' }, 'Gifted 01/05/24'],
  [{ BottleState: 0 }, undefined],
  [{ BottleState: -1, PurchaseDate: '2024-01-05', DeliveryDate: '2024-03-01' }, 'Purchased 01/05/24'],
  [{ BottleState: 1, Location: 'Cellar', Bin: 'B2' }, 'Cellar (B2)'],
  [{ BottleState: 1, Location: 'Cellar' }, 'Cellar '],
  [{ BottleState: 1, Location: 'none' }, ' '],
])('shows the title of the bottle %j', (fields, text) => {
  const hook = renderHook(() => useBottleTitleText({ iBottle: 1, iWine: 7, ...fields }), { wrapper });
  expect(hook.result.current).toBe(text);
});

it('omits prices that the member hides', () => {
  const settings = { priceDisplay: PriceDisplayOptions.VALUE_ONLY };
  appStore.dispatch(updateDisplaySettingsThunk.fulfilled(settings, '', settings));
  const { result } = renderHook(() => useBottleDataText({ ...bottle, bottleState: 1 }), { wrapper });
  expect(result.current).toBe('750ml • 987');
});
