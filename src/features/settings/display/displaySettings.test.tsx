import '@/navigation/testing/mockRouter';

import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { connectToService } from '@/api/testing/connectToService';
import { testStickyFormSubmitButton } from '@/constants/testIds';
import { renderWith } from '@/design-system/testing/renderWith';
import { chooseInSheet } from '@/design-system/testing/selectSheet';
import { goBack } from '@/navigation/testing/expoRouter';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { appStore } from '@/store/testing/appStore';

import { DisplaySettingsScreen } from './DisplaySettingsScreen';

jest.mock('@/design-system/sheets/choices/useSelectSheet', () =>
  jest.requireActual('@/design-system/testing/selectSheet'),
);

async function choose(field: string, value: unknown) {
  fireEvent.press(screen.getByLabelText(`${field} dropdown`));
  await chooseInSheet(value);
}

it('saves each choice, and keeps what another device has chosen', async () => {
  const { member } = await connectToService();
  await appStore.dispatch(fetchMyProfileThunk());
  await member.put('/settings/display', { priceDisplay: 5, currencySwitch: 0 });
  renderWith(appStore, <DisplaySettingsScreen />);
  await waitFor(() => expect(screen.getByRole('radio', { name: 'Show price only' })).toBeChecked());

  await choose('Date & Locale', 1031);
  await choose('Currency', 'EUR');
  await choose('Default Store', 'Harbour');
  await choose('Default Storage Location', 'Attic');
  fireEvent.press(screen.getByRole('radio', { name: /^Bell Curve/ }));
  fireEvent.press(screen.getByTestId(testStickyFormSubmitButton));
  await waitFor(() => expect(goBack).toHaveBeenCalled());
  expect(await member.get('/my/profile')).toMatchObject({
    LCID: 1031,
    CurrencyCode: 'EUR',
    Preferences: {
      DefaultStoreName: 'Harbour',
      DefaultStorageLocation: 'Attic',
      DrinkabilityFormula: 2,
      PriceDisplay: 5,
    },
  });
});
