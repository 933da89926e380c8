import { fireEvent, renderHook, screen } from '@testing-library/react-native';

import { BottleState } from '@/constants/bottles';
import { PriceDisplayOptions } from '@/constants/preferences';
import { renderWith, wrapWith } from '@/design-system/testing/renderWith';
import { openRoute } from '@/navigation/testing/openRoute';
import { mapBottleData } from '@/store/collection/model/bottles/bottleLines';
import type { CollectionScope } from '@/store/collection/model/scopes';
import { preferencesSlice } from '@/store/preferences/preferencesSlice';
import { startSlices } from '@/store/testing/startSlices';

import { BottleData } from './BottleData';
import { useBottleInfo } from './useBottleInfo';

const { PENDING, IN_MY_CELLAR } = BottleState;

function createStore(priceDisplay: PriceDisplayOptions = PriceDisplayOptions.PRICE_AND_VALUE) {
  const preferences = preferencesSlice.getInitialState();
  const displayPreferences = { ...preferences.displayPreferences, locale: 'en-US', currencyCode: 'USD', priceDisplay };
  return startSlices(
    { preferences: preferencesSlice.reducer },
    { preferences: { ...preferences, displayPreferences } },
  );
}

describe('a line of bottles', () => {
  const line = {
    ...mapBottleData({
      iBottle: 1,
      iWine: 5,
      BottleState: IN_MY_CELLAR,
      Size: '750ml',
      Location: 'Cellar',
      Bin: 'B2',
      Price: 45,
      Value: 60,
      StoreName: 'Corner',
      PurchaseDate: '2024-01-05',
      PurchaseNote: 'Order 1',
    }),
    quantity: 3,
    bottleIds: [1, 2, 3],
    cellarCount: 2,
    pendingCount: 1,
  };
  const pending = { ...line, BottleState: PENDING };
  const consumed = { ...line, consumedDate: '2024-02-01', consumptionType: 'Sold', consumptionNote: 'To a friend' };
  const { PRICE_AND_VALUE, VALUE_ONLY, HIDE } = PriceDisplayOptions;

  it.each([
    ['cellar', line, PRICE_AND_VALUE, '3 Bottles (750ml) · Cellar (B2) · $60 Value · $45 Price', undefined],
    ['cellar', line, VALUE_ONLY, '3 Bottles (750ml) · Cellar (B2) · $60 Value', undefined],
    ['cellar', pending, HIDE, '3 Bottles (750ml) · Pending · Purchased 01/05/24 · Corner', undefined],
    ['pending', pending, HIDE, '3 Bottles (750ml) · Pending · Purchased 01/05/24 · Corner', 'Order 1'],
    ['consumed', consumed, HIDE, '750ml · Consumed · Sold 02/01/24', 'To a friend'],
    ['purchased', line, HIDE, '3 Bottles (750ml) · Pending (1), In Stock (2) · Purchased 01/05/24 · Corner', 'Order 1'],
    ['drinkability', line, HIDE, '3 Bottles (750ml) · Pending (1), In Stock (2)', undefined],
    ['elsewhere' as CollectionScope, line, HIDE, undefined, undefined],
  ] as const)('shows its details in the scope %s', (scope, bottleData, priceDisplay, bottleInfo, note) => {
    const wrapper = wrapWith(createStore(priceDisplay));
    const { result } = renderHook(() => useBottleInfo({ bottleData, scope }), { wrapper });
    expect(result.current).toEqual({ bottleInfo, note });
  });

  it.each([
    [pending, 'Accept Delivery', 'bottles/acceptDelivery', {}],
    [line, 'Relocate', 'bottles/relocateBottles', { source: 'cellar' }],
  ])('links to the next action', (bottleData, label, route, more) => {
    renderWith(createStore(), <BottleData bottleData={bottleData} scope="cellar" />);
    fireEvent.press(screen.getByText(label));
    expect(openRoute).toHaveBeenLastCalledWith(route, { wineId: '5', bottleIds: '1,2,3', ...more });
  });
});
