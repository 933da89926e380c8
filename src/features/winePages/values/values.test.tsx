import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import type { PersonalValuation, Wine, WineValuations } from '@/api/records/wine';
import { mockApi, type MockResponse, type SentRequest } from '@/api/testing/mockApi';
import { testBottomSheetFooterButton, testMyValuationInput, testStickyFormSubmitButton } from '@/constants/testIds';
import { Button } from '@/design-system/buttons/Button';
import { openScreens, press } from '@/design-system/testing/openScreens';
import { renderWith } from '@/design-system/testing/renderWith';
import { flushTimers } from '@/design-system/testing/timers';
import { appStore } from '@/store/testing/appStore';
import { getMessages } from '@/store/testing/sentMessages';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';

import { getAveragePaidPerSize } from './averagePaid';
import { EditYourValueSheet } from './EditYourValueSheet';
import { MyValuation } from './MyValuation';
import { MyValuationCard } from './MyValuationCard';
import { Valuation } from './Valuation';

jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));

const VALUES = 'get /wines/5/valuation';
const SAVE = 'put /wines/5/valuation';

const own = (Size: string, iSize: number, Valuation?: number, DefaultCurrency = 'USD'): PersonalValuation => ({
  Size,
  iSize,
  Valuation,
  DefaultCurrency,
  SortUsage: iSize,
});
const values: WineValuations = {
  valuations: [own('1.5L', 1, 260), own('375ml', 2), own('750ml', 4, 120)],
  community: [
    { Size: '1.5L', AveragePrice: 75, TargetCurrency: 'EUR' },
    { Size: '750ml', AveragePrice: 36, TargetCurrency: '' },
  ],
  wmj: [],
};

let responses: Record<string, MockResponse | ((sent: SentRequest) => MockResponse)>;
let requests: SentRequest[];

const getField = (size: string) => screen.getByTestId(testMyValuationInput(size));
const getSaved = () => requests.filter(({ request }) => request === SAVE).map(({ body }) => JSON.parse(String(body)));

async function open(name: 'sheet' | 'legacy' | 'valuation') {
  const screens = {
    home: () => <Button label="Open" onPress={() => router.push(`/${name}?wineId=5&iWine=5`)} />,
    sheet: EditYourValueSheet,
    legacy: MyValuation,
    valuation: Valuation,
  };
  const app = await openScreens(screens, appStore);
  await press('Open');
  return app;
}

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  responses = {
    'get /wines/5': { body: { iWine: 5, Wine: 'Quill', Vintage: 2015 } },
    // `iSize` may arrive as a string, but is sent as a number.
    [VALUES]: { body: { ...values, valuations: values.valuations.map((row) => ({ ...row, iSize: `${row.iSize}` })) } },
  };
  requests = mockApi((request) => {
    const response = responses[request.request];
    return { status: 200, body: {}, ...(typeof response === 'function' ? response(request) : response) };
  });
});

it('averages the costs of bottles by size, in the currency of the cost', () => {
  const purchase = { Size: '750ml', Currency: 'USD', BottleCostCurrency: 'EUR', PurchaseQuantity: 1 };
  expect(
    getAveragePaidPerSize([
      { ...purchase, ConvertedBottleCost: 30, BottleCost: 27, PurchaseQuantity: 2 },
      { ...purchase, ConvertedBottleCost: 60 },
      { ...purchase, ConvertedBottleCost: 0, BottleCost: 99 },
      { ...purchase, ConvertedBottleCost: 99, PurchaseQuantity: 0 },
      { ...purchase, Size: '', BottleCost: 25 },
    ]),
  ).toEqual({
    '750ml': { average: 40, currency: 'USD', quantity: 3 },
    Unknown: { average: 25, currency: 'EUR', quantity: 1 },
  });
});

it.each<[string, Partial<Wine['Value']>, PersonalValuation[] | null, string[]]>([
  ['nothing', {}, [own('750ml', 4, 0)], ['Not Available', 'Not Available', '--']],
  ['values that could not be loaded', {}, null, ['Not Available', 'Not Available', 'Unable to load your value']],
  [
    'the default size first',
    {
      Community: [
        { Size: '1.5L', Amount: 80, Currency: 'USD' },
        { Size: '750ml', Amount: 36, Currency: 'USD' },
      ],
      Auction: [{ Size: '750ml', Amount: 0, Currency: 'USD' }],
    },
    values.valuations,
    ['$36', '$0', '$120'],
  ],
  [
    'another size with its label',
    { Community: [{ Size: '750ml', Amount: 0, Currency: 'USD' }] },
    [own('1.5L', 1, 45.5, 'EUR')],
    ['Not Available', 'Not Available', '€45.50 (1.5L)'],
  ],
])('shows %s on the card', (_, Value, valuations, texts) => {
  renderWith(
    appStore,
    <MyValuationCard
      refetchValuations={jest.fn()}
      valuations={valuations && { ...values, valuations }}
      valuationsError={valuations ? null : new Error()}
      valuationsLoading={false}
      wine={{ iWine: 5, Value } as Wine}
    />,
  );
  const shown = screen.getAllByText(/^(Not Available|--|Unable .*|[$€].*)$/).map(({ props }) => props.children);
  expect(shown).toEqual(texts);
});

it("sorts own values by size, and keeps the order of the community's", async () => {
  await open('valuation');
  const amounts = screen.getAllByText(/^[$€]/).map(({ props }) => props.children);
  expect(amounts).toEqual(['$120.00', '$260.00', '€75.00', '$36.00']);
  expect(screen.queryByText('Auction Value')).toBeNull();
});

it('hides the community value if the values fail to load', async () => {
  responses[VALUES] = { status: 500 };
  await open('valuation');
  expect(screen.queryByText('Community Value')).toBeNull();
  responses[VALUES] = { body: values };
  await press('Try Again');
  expect(screen.getByText('Community Value')).toBeOnTheScreen();
});

it("refetches the values when the wine's record is refetched", async () => {
  const renew = () => act(async () => void (await appStore.dispatch(fetchWineByIdThunk(5))));
  await renew();
  await open('valuation');
  responses[VALUES] = { body: { ...values, valuations: [own('750ml', 4, 130)] } };
  await renew();
  await flushTimers();
  expect(screen.getByText('$130.00')).toBeOnTheScreen();
});

it('rejects invalid amounts, keeps values that failed to save, and closes once all are saved', async () => {
  responses[SAVE] = ({ body }) => ({ status: JSON.parse(String(body)).iSize === 4 ? 400 : 200 });
  const app = await open('sheet');
  for (const text of ['1,234', '-5', 'much']) {
    fireEvent.changeText(getField('750ml'), text);
    expect(screen.getByText('Entered values must be valid currency')).toBeOnTheScreen();
    expect(screen.getByTestId(testBottomSheetFooterButton)).toBeDisabled();
  }
  fireEvent.changeText(getField('750ml'), '$145,5');
  fireEvent.changeText(getField('1.5L'), '');
  await press(screen.getByTestId(testBottomSheetFooterButton));
  const changes = [
    { iSize: 1, valuation: 0 },
    { iSize: 4, valuation: 145.5 },
  ];
  expect(getSaved()).toEqual(changes);
  expect(getMessages()).toEqual(['Unable to save. Please try again.']);
  expect(getField('750ml')).toHaveDisplayValue('145,5');

  responses[SAVE] = {};
  await press(screen.getByTestId(testBottomSheetFooterButton));
  expect(getMessages()).toContain('Your valuation has been updated.');
  expect(app.getPathname()).toBe('/home');
});

it.each([
  ['sheet', testBottomSheetFooterButton],
  ['legacy', testStickyFormSubmitButton],
] as const)('disables the submit button of the route "%s" until the values have loaded', async (name, submit) => {
  responses[VALUES] = { status: 500 };
  await open(name);
  expect(screen.getByTestId(submit)).toBeDisabled();
  responses[VALUES] = { body: values };
  await press('Try Again');
  expect(getField('750ml')).toHaveDisplayValue(name === 'legacy' ? '$120' : '120');
  expect(screen.getByTestId(submit)).toBeEnabled();
});

it("keeps a value in another currency until it is retyped in the member's own", async () => {
  responses[VALUES] = { body: { ...values, valuations: [own('1.5L', 1, 39000, 'JPY'), own('750ml', 4, 120)] } };
  await open('legacy');
  expect(getField('1.5L')).toHaveDisplayValue('¥39000');
  fireEvent.changeText(getField('750ml'), '130');
  responses[SAVE] = { status: 500 };
  await press(screen.getByTestId(testStickyFormSubmitButton));
  const value = { iSize: 4, valuation: 130 };
  expect(getSaved()).toEqual([value, value]);
  // Refetches the bottles, because the value may have been saved despite the failure.
  expect(requests.map(({ request }) => request)).toContain('post /my/wines');
  responses[SAVE] = {};
  fireEvent.changeText(getField('1.5L'), '¥260');
  expect(getField('1.5L')).toHaveDisplayValue('$260');
  await press(screen.getByTestId(testStickyFormSubmitButton));
  expect(getSaved().slice(2)).toEqual([{ iSize: 1, valuation: 260 }, value]);
});
