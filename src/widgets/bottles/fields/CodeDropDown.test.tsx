import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';

import { mockApi } from '@/api/testing/mockApi';
import { renderWith } from '@/design-system/testing/renderWith';
import { dropdownSlice } from '@/store/collection/dropdownSlice';

import { BottleCostAndCurrencyInput } from './BottleCostAndCurrencyInput';
import { BottleSizeInput } from './BottleSizeInput';
import { BottleStatusInput } from './BottleStatusInput';
import { ConsumptionTypeInput } from './ConsumptionTypeInput';
import { useConsumptionTypeInput } from './options/useConsumptionTypeInput';

jest.mock('expo-router', () => ({ usePathname: () => '/bottles/consumeBottles' }));

const listReasons = (excluded: Parameters<typeof useConsumptionTypeInput>[0]) =>
  renderHook(() => useConsumptionTypeInput(excluded)).result.current.options.map(({ value }) => value);

it('excludes the consumption types of own bottles, or those of bottles consumed elsewhere', () => {
  const elsewhere = [3, 6, 12];
  const others = listReasons({}).filter((reason) => !elsewhere.includes(reason));
  expect(listReasons({ excludeInCellarConsumptionTypes: true })).toEqual(elsewhere);
  expect(listReasons({ excludeNotMyBottleConsumptionTypes: true })).toEqual(others);
});

it.each<[string, () => ReactElement]>([
  ['1.5L', () => <BottleSizeInput value={1} />],
  ['Multiple', () => <BottleSizeInput value={-1} />],
  ['Select Bottle Size...', () => <BottleSizeInput />],
  ['Please Select...', () => <BottleSizeInput placeholder="" />],
  ['Pending Delivery', () => <BottleStatusInput value={-1} />],
  ['Consumed', () => <BottleStatusInput value={0} />],
  ['Multiple', () => <ConsumptionTypeInput value={-1} />],
  ['Please Select...', () => <ConsumptionTypeInput excludeInCellarConsumptionTypes value={1} />],
])('shows "%s"', (text, ui) => {
  renderWith({ dropdown: dropdownSlice.reducer }, ui());
  expect(screen.getByTestId('dropdown-input').props.accessibilityValue.text).toBe(text);
});

it('reports the code of the picked option', () => {
  const onChange = jest.fn();
  renderWith({ dropdown: dropdownSlice.reducer }, <ConsumptionTypeInput onChange={onChange} value={-1} />);
  fireEvent.press(screen.getByTestId('dropdown-input'));
  fireEvent.press(screen.getByText('Gave away as a gift'));
  expect(onChange).toHaveBeenCalledWith(2);
});

describe('an amount', () => {
  const currencies = [
    { CurrencyCode: 'USD', CurrencyName: 'USD (United States Dollar)' },
    { CurrencyCode: 'EUR', CurrencyName: 'EUR (Euro)' },
  ];

  it('gets a currency only once one is picked', async () => {
    mockApi(() => ({ status: 200, body: currencies }));
    const onChange = jest.fn();
    renderWith(
      { dropdown: dropdownSlice.reducer },
      <BottleCostAndCurrencyInput onChange={onChange} value={{ cost: '' }} />,
    );
    await act(async () => {});
    expect(screen.getByTestId('dropdown-input').props.accessibilityValue.text).toBe('USD');
    fireEvent.changeText(screen.getByTestId('bottle-cost-input'), '12,50');
    fireEvent.press(screen.getByTestId('dropdown-input'));
    fireEvent.press(screen.getByText('EUR (Euro)'));
    expect(onChange.mock.calls).toEqual([[{ cost: '12,50' }], [{ cost: '', currency: 'EUR' }]]);
  });

  it('fetches the currencies once, even if there are none', async () => {
    const requests = mockApi(() => ({ status: 200, body: [] }));
    renderWith({ dropdown: dropdownSlice.reducer }, <BottleCostAndCurrencyInput />);
    await act(async () => {});
    expect(requests.map(({ request }) => request)).toEqual(['get /currencies']);
  });
});
