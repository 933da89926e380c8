import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import { mockApi, type MockResponse, type SentRequest } from '@/api/testing/mockApi';
import { testAddVintageInput, testBottomSheetFooterButton, testVintageTable } from '@/constants/testIds';
import { Button } from '@/design-system/buttons/Button';
import { openScreens, press } from '@/design-system/testing/openScreens';
import { flushTimers } from '@/design-system/testing/timers';
import { useNonSerializablePropsContext } from '@/navigation/NonSerializablePropsProvider';
import { sendMessage } from '@/store/messages/sendMessage';
import { appStore } from '@/store/testing/appStore';
import { selectVintages } from '@/store/wines/winesSlice';
import { fetchVintagesThunk } from '@/store/wines/wineThunks';

import { AddVintage } from './AddVintage';
import { SelectVintageSheet } from './SelectVintageSheet';

jest.unmock('@/navigation/opening/openRoute');
jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));

const ADD = 'post /wines/5/vintage';
const onSubmit = jest.fn();

let responses: Record<string, MockResponse | Promise<MockResponse>>;
let requests: SentRequest[];

function Home() {
  const { storeAddVintageProps } = useNonSerializablePropsContext();
  const choose = (mode: string, bulkImportId?: number) => {
    const propsId = storeAddVintageProps({ iWine: 5, onSubmit, bulkImportId });
    router.push(`/selectVintageSheet?iWine=5&vintage=2005&vintageSelectionMode=${mode}&propsId=${propsId}`);
  };
  const add = () => router.push(`/addVintage?propStoreId=${storeAddVintageProps({ iWine: 5 })}`);
  return (
    <>
      <Button label="Choose" onPress={() => choose('add')} />
      <Button label="Choose for an import" onPress={() => choose('edit', 77)} />
      <Button label="Add" onPress={add} />
    </>
  );
}

const screens = {
  home: Home,
  selectVintageSheet: SelectVintageSheet,
  addVintage: AddVintage,
  'wine/detailsRedesign': () => null,
};

const submit = () => press(screen.getByTestId(testBottomSheetFooterButton));
const getSent = (request: string) =>
  requests.filter((one) => one.request === request).map(({ body }) => JSON.parse(String(body)));

async function open(label: string) {
  const app = await openScreens(screens, appStore);
  await press(label);
  return app;
}

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  const Vintages = [2019, 2021, 1001].map((Vintage) => ({ Id: Vintage * 10, Vintage }));
  responses = {
    'get /wines/5': { body: { iWine: 5, Wine: 'Quill', Vintage: 2021, Vintages } },
    // The service may send an id as a string.
    [ADD]: { body: { iWine: '9' } },
  };
  requests = mockApi(async ({ request }) => ({ status: 200, ...(await responses[request]) }));
});

it('lists each vintage once and in order, and passes only the first selection to the opener', async () => {
  await open('Choose');
  const shown = screen.getByTestId(testVintageTable);
  expect(shown).toHaveTextContent(/^N\.V\.20212019/);
  await press('2019');
  await press('2021');
  expect(onSubmit.mock.calls).toEqual([[{ iWine: 20190 }]]);
});

it('maps an imported purchase to the selected vintage without delaying the opener', async () => {
  responses['post /bulk-imports/77/map'] = new Promise(() => {});
  await open('Choose for an import');
  expect(screen.queryByText('Add Vintage')).toBeNull();
  await press('2019');
  expect(getSent('post /bulk-imports/77/map')).toEqual([{ iWine: 20190 }]);
  expect(onSubmit).toHaveBeenCalledWith({ iWine: 20190 });
});

it('treats an added vintage like a selected one', async () => {
  await open('Choose');
  await press('Add Vintage');
  fireEvent.changeText(screen.getByTestId(testAddVintageInput), '2011');
  await submit();
  expect(onSubmit.mock.calls).toEqual([[{ iWine: 9 }]]);
});

it('closes the form if its props are no longer stored', async () => {
  const app = await open('Add');
  const path = app.getPathnameWithParams();
  act(() => router.back());
  await flushTimers();
  act(() => router.push(path));
  await flushTimers();
  expect(app.getPathname()).toBe('/home');
});

it('opens the page of an added vintage if the opener has no callback, and refetches the vintages', async () => {
  responses['get /wines/5/vintages'] = { body: [{ iWine: 5, Vintage: 2021 }] };
  await appStore.dispatch(fetchVintagesThunk(5));
  const app = await open('Add');
  fireEvent.changeText(screen.getByTestId(testAddVintageInput), '2012');
  responses['get /wines/5/vintages'] = { body: [{ iWine: 9, Vintage: 2012 }] };
  await submit();
  expect(app.getPathnameWithParams()).toBe('/wine/detailsRedesign?wineId=9');
  expect(selectVintages(appStore.getState(), 5)).toMatchObject([{ iWine: 9 }]);
});

const thisYear = new Date().getFullYear();
const tooEarly = 'Vintages cannot be created for dates before 1700.';
it.each([
  ['', tooEarly],
  ['1699', tooEarly],
  ['abcd', tooEarly],
  ['1700', 1700],
  [String(thisYear), thisYear],
  [String(thisYear + 1), 'Vintages cannot be created for future dates.'],
])('for the year "%s" it shows or sends %s', async (input, outcome) => {
  await open('Add');
  fireEvent.changeText(screen.getByTestId(testAddVintageInput), input);
  await submit();
  if (typeof outcome === 'number') expect(getSent(ADD)).toEqual([{ vintage: outcome }]);
  else expect(screen.getByText(outcome)).toBeOnTheScreen();
});

it('adds a wine without vintage, and keeps the form when that fails', async () => {
  responses[ADD] = { body: {} };
  const app = await open('Add');
  fireEvent.changeText(screen.getByTestId(testAddVintageInput), '2015');
  fireEvent.press(screen.getByLabelText('Non-vintage (NV)'));
  expect(screen.getByTestId(testAddVintageInput)).toHaveDisplayValue('');
  await submit();
  expect(getSent(ADD)).toEqual([{ vintage: 1001 }]);
  expect(sendMessage).toHaveBeenCalledTimes(1);
  expect(app.getPathname()).toBe('/addVintage');
});

it('opens nothing if the sheet is closed while the vintage is being added', async () => {
  let respond!: (response: MockResponse) => void;
  responses[ADD] = new Promise<MockResponse>((resolve) => (respond = resolve));
  const app = await open('Add');
  fireEvent.changeText(screen.getByTestId(testAddVintageInput), '2015');
  await submit();
  act(() => router.back());
  await act(async () => respond({ body: { iWine: 9 } }));
  await flushTimers();
  expect(app.getPathname()).toBe('/home');
});
