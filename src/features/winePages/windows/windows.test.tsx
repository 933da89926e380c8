import { fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import type { DrinkDateEntry, Wine } from '@/api/records/wine';
import { mockApi, type MockResponse, type SentRequest } from '@/api/testing/mockApi';
import {
  testBottomSheetFooterButton,
  testDrinkingWindowEndInput,
  testDrinkingWindowStartInput,
  testStickyFormSubmitButton,
} from '@/constants/testIds';
import { Button } from '@/design-system/buttons/Button';
import { openScreens, press } from '@/design-system/testing/openScreens';
import { renderWith } from '@/design-system/testing/renderWith';
import { appStore } from '@/store/testing/appStore';
import { getMessages } from '@/store/testing/sentMessages';
import { selectWineById } from '@/store/wines/winesSlice';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';

import { DrinkingWindow } from './DrinkingWindow';
import { DrinkingWindowCard } from './DrinkingWindowCard';
import { DrinkingWindowLegacy } from './DrinkingWindowLegacy';
import { EditYourDrinkingWindowSheet } from './EditYourDrinkingWindowSheet';

jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));

let responses: Record<string, MockResponse>;
let requests: SentRequest[];
// Each test has its own wine, because the store keeps them.
let iWine = 0;

const start = () => screen.getByTestId(testDrinkingWindowStartInput);
const end = () => screen.getByTestId(testDrinkingWindowEndInput);
const getSaved = () =>
  requests.filter(({ request }) => request.startsWith('put')).map(({ body }) => JSON.parse(String(body)));

const screens = {
  sheet: EditYourDrinkingWindowSheet,
  legacy: DrinkingWindowLegacy,
  windows: DrinkingWindow,
};

async function open(name: 'sheet' | 'legacy' | 'windows', params: Record<string, object> = {}) {
  const texts = Object.entries(params).map(([key, value]) => [key, JSON.stringify(value)]);
  const path = { pathname: `/${name}`, params: { iWine: String(iWine), ...Object.fromEntries(texts) } } as const;
  const home = () => <Button label="Open" onPress={() => router.push(path)} />;
  const app = await openScreens({ ...screens, home }, appStore);
  await press('Open');
  return app;
}

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  iWine += 1;
  const DrinkDates = [{ WindowSource: 'Personal', BeginConsume: 2020, EndConsume: 2030 }];
  responses = { [`get /wines/${iWine}`]: { body: { iWine, Wine: 'Quill', Vintage: 2015, DrinkDates } } };
  requests = mockApi(({ request }) => ({ status: 200, body: {}, ...responses[request] }));
});

it.each<[DrinkDateEntry | undefined, DrinkDateEntry | undefined, string[]]>([
  [undefined, undefined, ['--']],
  [
    { BeginConsume: 2024, EndConsume: 2024 },
    { BeginConsume: 9999, EndConsume: 9999 },
    ['No community drinking window', '2024'],
  ],
  [{ BeginConsume: 2024, EndConsume: 9999 }, { BeginConsume: 0, EndConsume: 2030 }, ['by 2030', 'starting 2024']],
  [{ EndConsume: 2020, BeginConsume: 2030 }, { BeginConsume: 2020, EndConsume: 2030 }, ['2020-2030', '2030-2020']],
])('shows the windows %j and %j on the card', (mine, community, texts) => {
  renderWith(
    appStore,
    <DrinkingWindowCard
      communityDrinkDates={community}
      drinkDatesLoading={false}
      myDrinkDates={mine && { ...mine, WindowSource: 'Personal' }}
      wine={{ iWine } as Wine}
    />,
  );
  const shown = screen.getAllByText(/^(--|No community.*|(by |starting )?\d{4}(-\d{4})?)$/);
  expect(shown.map(({ props }) => props.children)).toEqual(texts);
});

it('shows the windows of member, community and critics', async () => {
  await open('windows', {
    communityDrinkDates: { BeginConsume: 2018, BeginUsers: 1 },
    proDrinkDates: { A: { Source: 'Vine Post', EndConsume: 2031 }, B: { Source: 'No Years' } },
  });
  for (const text of ['2020', '2030', '2018', '--', 'Based on 1 member opinion.', 'Vine Post', 'by 2031']) {
    expect(screen.getByText(text)).toBeOnTheScreen();
  }
  expect(screen.queryByText('No Years')).toBeNull();
});

it('fetches the windows of community and critics if it was opened without them', async () => {
  responses[`get /wines/${iWine}/dates`] = { status: 500 };
  await open('windows');
  expect(screen.getByText('Unable to load the drinking windows')).toBeOnTheScreen();
  expect(screen.queryByText('Drinking window not specified')).toBeNull();
  const QV = { Source: 'Community Dates', BeginConsume: 2018, BeginUsers: 18 };
  responses[`get /wines/${iWine}/dates`] = {
    body: { DrinkDates: { QV, A: { Source: 'Vine Post', EndConsume: 2031 } } },
  };
  await press('Try Again');
  for (const text of ['Based on 18 member opinions.', 'by 2031']) expect(screen.getByText(text)).toBeOnTheScreen();
});

it('shows an error, not an empty window, when the wine fails to load', async () => {
  responses[`get /wines/${iWine}`] = { status: 500 };
  await open('windows');
  expect(screen.getByText('Error Loading Wine')).toBeOnTheScreen();
  expect(screen.queryByText('Edit')).not.toBeOnTheScreen();
});

it('shows a window that was changed on another device, since it would be saved', async () => {
  await appStore.dispatch(fetchWineByIdThunk(iWine));
  const DrinkDates = [{ WindowSource: 'Personal', BeginConsume: 2022, EndConsume: 2032 }];
  responses[`get /wines/${iWine}`] = { body: { iWine, Vintage: 2015, DrinkDates } };
  await open('sheet');
  expect(start()).toHaveDisplayValue('2022');
  expect(end()).toHaveDisplayValue('2032');
});

it('saves a window once the stored one has loaded, and shows it immediately', async () => {
  const wine = responses[`get /wines/${iWine}`]!;
  responses[`get /wines/${iWine}`] = { status: 500 };
  const app = await open('sheet');
  fireEvent.changeText(start(), '2022');
  expect(screen.getByTestId(testBottomSheetFooterButton)).toBeDisabled();
  responses[`get /wines/${iWine}`] = wine;
  await press('Try Again');
  expect(start()).toHaveDisplayValue('2022');
  expect(end()).toHaveDisplayValue('2030');

  for (const [year, error] of [
    ['20', 'Must be a 4-digit year'],
    ['2014', 'Must be ≥ 2015'],
  ] as const) {
    fireEvent.changeText(end(), year);
    expect(screen.getByText(error)).toBeOnTheScreen();
    expect(screen.getByTestId(testBottomSheetFooterButton)).toBeDisabled();
  }
  fireEvent.changeText(end(), '');
  responses[`put /wines/${iWine}/dates`] = { status: 500 };
  const DrinkDates = [{ WindowSource: 'Personal', BeginConsume: 2022, EndConsume: 2030 }];
  responses[`get /wines/${iWine}`] = { body: { iWine, Vintage: 2015, DrinkDates } };
  await press(screen.getByTestId(testBottomSheetFooterButton));
  expect(getMessages()).toEqual(['Unable to save. Please try again.']);
  // A failed change may still have been saved.
  expect(requests.map(({ request }) => request)).toContain('post /my/wines');
  expect(selectWineById(appStore.getState(), iWine)).toMatchObject({ DrinkDates });
  expect(start()).toHaveDisplayValue('2022');

  responses[`put /wines/${iWine}/dates`] = {};
  // The saved years show even if refetching the wine fails.
  responses[`get /wines/${iWine}`] = { status: 500 };
  await press(screen.getByTestId(testBottomSheetFooterButton));
  expect(getSaved().at(-1)).toEqual({ beginConsume: '2022', endConsume: '' });
  expect(selectWineById(appStore.getState(), iWine)?.DrinkDates).toEqual([
    { WindowSource: 'Personal', BeginConsume: 2022 },
  ]);
  expect(app.getPathname()).toBe('/home');
});

it('starts the legacy form with the stored window, whatever its URL contains', async () => {
  await open('legacy', { drinkDates: { MY: { Source: 'My Dates' } }, myDrinkDates: {} });
  expect(screen.getByText('No community drinking window')).toBeOnTheScreen();
  fireEvent.changeText(start(), '  20x');
  expect(screen.getByText('Must be ≥ 2015')).toBeOnTheScreen();
  fireEvent.changeText(start(), 'soon');
  await press(screen.getByTestId(testStickyFormSubmitButton));
  expect(getSaved()).toEqual([{ beginConsume: 'soon', endConsume: '2030' }]);
});
